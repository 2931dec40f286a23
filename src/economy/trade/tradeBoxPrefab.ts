import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/BagManager';
import { Diza } from '@/ui/screens/Diza';
import type { TradeMoveStep } from './moveSteps';
import { showPicture } from './tradeAssets';
import { RewardType } from './tradeHelper';

const COIN = 46;
const RISE = 130;

/** What a square has given, as it rises from there; `done` runs when it is gone. */
@component('tradeBoxPrefab')
export class tradeBoxPrefab extends Diza {
  private step!: TradeMoveStep;
  private done: () => void = () => {};

  setData(step: TradeMoveStep, done: () => void): void {
    this.step = step;
    this.done = done;
  }

  start(): void {
    const { _tips1, _tips2, _tips3 } = this.$ui;
    const shown = this.fill();
    for (const part of [_tips1, _tips2, _tips3]) part.active = part === shown;
    tween(shown)
      .by(0.5, { y: RISE })
      .to(0.3, { opacity: 0 })
      .call(() => this.end())
      .start();
  }

  private fill(): Node {
    const { _tips1, _tips2, _tips3, _diceSp, _itemIcon, _itemIconNum, _itemName, _itemNum } = this.$ui;
    const { rewardType, rewardStep, rewardArr } = this.step;
    if (rewardType === RewardType.die) {
      showPicture(_diceSp, rewardStep);
      return _tips3;
    }
    const { id, num } = rewardArr[0] ?? { id: COIN, num: 0 };
    if (rewardType === RewardType.coins || (rewardType === RewardType.items && id === COIN)) {
      showItemPicture(_itemIcon.$Sprite, id);
      _itemIconNum.$Label.string = `X${num}`;
      return _tips1;
    }
    _itemName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    Invoke.Bag.setQualityColor(_itemName, id);
    _itemNum.$Label.string = `X${num}`;
    return _tips2;
  }

  private end(): void {
    this.done();
    this.node.destroy();
  }
}
