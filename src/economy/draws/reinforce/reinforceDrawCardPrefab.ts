import { ItemType } from '@/bag/itemKinds';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { shineFor, showFigure } from './robotFigure';

const COLORS: Record<number, string> = { 4: '#F4DEFF', 5: '#FFFFDE', 6: '#FFD3D7' };

/** Presents robots that the player has got, one after the other. */
@component('reinforceDrawCardPrefab')
@ofPlayer
export class reinforceDrawCardPrefab extends Diza {
  /** Those that wait to be shown. */
  private static pending: ItemAmount[] = [];

  private robots: ItemAmount[] = [];
  private closed: (() => void) | undefined;

  /** Keeps the robots among the rewards for `showPopReward`, and says how many there are. */
  static setPopReward(rewards: readonly ItemAmount[]): number {
    const isRobot = ({ id }: ItemAmount) =>
      Invoke.Config.getRowAttr('item', 'id', id, 'itemType', true) === ItemType.reinforce;
    reinforceDrawCardPrefab.pending = rewards.filter(isRobot);
    return reinforceDrawCardPrefab.pending.length;
  }

  static showPopReward(closed?: () => void): void {
    const { pending } = reinforceDrawCardPrefab;
    const path = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/reinforceDrawCardPrefab';
    if (pending.length > 0) openScreen<reinforceDrawCardPrefab>(path, 'Canvas', pending, closed);
  }

  setData(robots: ItemAmount[], closed?: () => void): void {
    [this.robots, this.closed] = [robots, closed];
    if (this.isStarted) this.showNext();
  }

  start(): void {
    this.showNext();
  }

  private showNext(): void {
    const robot = this.robots.shift();
    if (!robot) return;
    const { id } = robot;
    const { _spine, _txtName, _imgTitle, _spineEffectFront, _spineEffectBack } = this.$ui;
    const quality = Invoke.Bag.GetColorById(id) ?? 1;
    showFigure(_spine, id);
    shineFor(id, _spineEffectFront, _spineEffectBack);
    _txtName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    _txtName.color = hex(COLORS[quality] ?? Invoke.Bag.GetColorValueById(id, true));
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/reinforceDrawCard/title_bg_${quality}`, _imgTitle.$Sprite);
  }

  _onBgTouchEnd(): void {
    if (this.robots.length > 0) this.showNext();
    else {
      this.node.destroy();
      this.closed?.();
    }
  }
}
