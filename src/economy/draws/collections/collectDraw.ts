import type { ItemAmount } from '@/bag/ItemAmount';
import { ItemType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { cloneNode, component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { collectPreview } from '@/units/collections/room/collectPreview';
import { drawTip, namesOf } from './drawTip';

export interface DrawnPieces {
  ids: readonly number[];
  /** Runs when the player has seen them. */
  cbClose(): void;
}

const COLLECT = 'mainScene/prefabs/collect/';

/** Shows the pieces that were drawn, one after another. */
@component('collectDraw')
export class collectDraw extends DizaView<DrawnPieces> {
  private place = 0;
  private isAnimating = false;
  private ghost: Node | null = null;

  static itemsToIds(rewards: readonly ItemAmount[]): number[] {
    const isPiece = (id: number): boolean =>
      Invoke.Config.getRowAttr('item', 'id', id, 'itemType') === ItemType.collection;
    return rewards.flatMap(({ id }) => (isPiece(id) ? id : []));
  }

  static open(drawn: DrawnPieces): void {
    if (drawn.ids.length > 0) openScreen<collectDraw>(`${COLLECT}collectBuild/collectDraw`, 'TopFullScreen', drawn);
  }

  protected show({ ids }: DrawnPieces): void {
    const id = ids[this.place];
    const { _labName, _picture, _band, _labTip } = this.$ui;
    const { Bag, Loader } = Invoke;
    const [key, items] = drawTip(id);
    _labName.$i18nLabel.init(Bag.GetNameById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/collectBust/${id}`, _picture.$Sprite);
    Loader.loadSpriteFrame(`mainScene/img/buildPrefab/bgBarColor/sp_${Bag.GetColorById(id)}`, _band.$Sprite);
    _labTip.$i18nLabel.init(key, [namesOf(items)]);
    this.enter();
  }

  /** The picture comes down out of the dark, and its name follows. */
  private enter(): void {
    const { _bg, _picture, _band, _info } = this.$ui;
    this.isAnimating = true;
    this.ghost?.destroy();
    this.ghost = null;
    _bg.setScale(3.5, 3.5, 1);
    tween(_bg).to(0.3, { scaleX: 1.5625, scaleY: 1.40625 }).start();
    _picture.active = _band.active = _info.active = false;
    tween(_picture)
      .delay(0.2)
      .call(() => land(_picture, 5))
      .delay(0.25)
      .call(() => this.flash())
      .start();
    tween(_band)
      .delay(0.4)
      .call(() => land(_band, 4))
      .delay(0.25)
      .call(() => {
        _info.active = true;
        this.isAnimating = false;
      })
      .start();
  }

  /** A pale copy grows out of the picture and fades. */
  private flash(): void {
    const { _picture, _bg } = this.$ui;
    const ghost = cloneNode(_picture);
    this.ghost = ghost;
    _picture.parent!.addChild(ghost);
    ghost.siblingIndex = _bg.siblingIndex + 1;
    ghost.opacity = 150;
    ghost.setScale(1.05, 1.05, 1);
    tween(ghost).to(0.4, { scale: 1.28 }).start();
    tween(ghost)
      .delay(0.35)
      .to(0.5, { opacity: 0 })
      .call(() => ghost.destroy())
      .start();
  }

  _onBgTouchEnd(): void {
    if (this.isAnimating) return;
    this.place++;
    if (this.place < this.data!.ids.length) this.updateUI();
    else this.leave();
  }

  _onBtnSkipTouchEnd(): void {
    if (!this.isAnimating) this.leave();
  }

  _onBtnLookTouchEnd(): void {
    if (this.isAnimating) return;
    openScreen<collectPreview>(`${COLLECT}collectRoom/collectPreview`, 'Canvas', { id: this.data!.ids[this.place] });
  }

  private leave(): void {
    this.node.destroy();
    this.data!.cbClose();
  }
}

function land(node: Node, from: number): void {
  node.active = true;
  node.setScale(from, from, 1);
  tween(node).to(0.25, { scale: 1 }).start();
}
