import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $reinforceCardItem: reinforceCardItem;
  }
}

const ART = '$bundleRes/public/reinforceDrawCard/';
/** From this quality on a card makes more of itself. */
const HIGH = 6;
const FRAME = 1 / 30;

const size = (x: number, y: number) => ({ scale: { x, y, z: 1 } });

/** Something that was drawn: its card appears with its back up, and turns. */
@component('reinforceCardItem')
export class reinforceCardItem extends DizaView<ItemAmount> {
  private get quality(): number {
    return Invoke.Bag.GetColorById(this.data!.id) ?? 1;
  }

  private get isHigh(): boolean {
    return this.quality >= HIGH;
  }

  protected show(): void {
    const { _spineBg, _spine_node2, _hero, _kuang, _spine_node } = this.$ui;
    for (const node of [_spineBg, _spine_node2, _hero]) node.active = false;
    stopTweens(_kuang);
    _kuang.setScale(0, 0, 1);
    this.showFrame('card_back_');
    const { isHigh } = this;
    this.play(_spine_node, () => {
      _spine_node.active = false;
      this.turn();
    });
    tween(_kuang)
      .delay(isHigh ? 1.5 : 0.9)
      .set(size(0, isHigh ? 0.75 : 0.3))
      .to(0.04, size(1, 1))
      .start();
  }

  private showFrame(side: string): void {
    Invoke.Loader.loadSpriteFrame(`${ART}${side}${this.quality}`, this.$ui._kuang.$Sprite);
  }

  /** A light that comes with the card; `done` runs in any case. */
  private play(light: Node, done?: () => void): void {
    light.active = true;
    const entry = light.$Skeleton.setAnimation(0, this.isHigh ? 'start2' : 'start1', false);
    const end = () => this.isValid && done?.();
    if (entry) entry.onComplete = end;
    else end();
  }

  private turn(): void {
    const { _spine_node2, _spineBg, _kuang } = this.$ui;
    this.play(_spine_node2);
    this.play(_spineBg, () => this.isHigh && _spineBg.$Skeleton.setAnimation(0, 'stand', true));
    stopTweens(_kuang);
    const open = () => this.showFront();
    if (this.isHigh) {
      tween(_kuang)
        .to(5 * FRAME, size(0.4, 0.85))
        .to(5 * FRAME, size(0.35, 0.85))
        .delay(10 * FRAME)
        .call(open)
        .set(size(0, 1))
        .delay(17 * FRAME)
        .set(size(1.2, 1))
        .to(2 * FRAME, size(1, 1))
        .start();
    } else {
      tween(_kuang)
        .to(5 * FRAME, size(0, 1))
        .call(open)
        .delay(0.2)
        .set(size(1, 1))
        .start();
    }
  }

  private showFront(): void {
    const { id, num } = this.data!;
    const { _hero, _num } = this.$ui;
    const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
    _hero.active = true;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/reinforceDraw/${picture}`, _hero.$Sprite);
    _num.$Label.string = `x${num}`;
    this.showFrame('card_bg_');
  }
}
