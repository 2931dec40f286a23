import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { hex } from '@/engine';
import { tween } from '@/engine/tween';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';

/** The base of cards that hide a reward until they are turned. */
export abstract class FlipCard extends Diza {
  protected isOpen = false;

  protected showBack(score: string): void {
    const { _imgCardBack } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`battleScene/img/annihilationWin/card_${score}`, _imgCardBack.$Sprite);
  }

  protected setReward(reward: ItemAmount): void {
    const { _itemIconPrefab, _labItemName } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id: reward.id, num: reward.num, isClickShowInfo: true });
    _labItemName.$i18nLabel.init(Invoke.Bag.GetNameById(reward.id));
    _labItemName.$Label.color = hex(Invoke.Bag.GetColorValueById(reward.id, true));
  }

  /** Turns it; `isOther` marks what wasn't won. */
  protected setAction(isOther = false): void {
    const { _imgCardBack, _imgOtherReward } = this.$ui;
    tween(this.node)
      .to(0.1, { scaleX: 0 })
      .call(() => {
        _imgCardBack.active = false;
        _imgOtherReward.active = isOther;
      })
      .to(0.1, { scaleX: 1 })
      .start();
  }
}
