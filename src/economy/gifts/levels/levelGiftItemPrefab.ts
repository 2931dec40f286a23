import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { levelGiftHelper } from './levelGiftHelper';
import './levelGiftItemIconPrefab';
import type { ListedPack } from './levelGiftPrefab';

/** A pack for a level. */
@component('levelGiftItemPrefab')
export class levelGiftItemPrefab extends ClaimRow<ListedPack> {
  protected show(pack: ListedPack): void {
    const { _textTitle, _desc, _btnReceive, _txtReceived, _txtNoNum, _img_red, _rewards } = this.$ui;
    const { level, reward_item, show } = pack;
    const isReached = levelGiftHelper.isReached(pack);
    const isReceived = isReached && levelGiftHelper.isBought(pack);
    _textTitle.$i18nLabel.init('11_activity119', [level]);
    _desc.$i18nLabel.init('11_activity118', [level]);
    this.showProgress(Invoke.userData.getUserInfo().level ?? 0, level);
    this.showClaim({ isReceived, isAchieve: isReached && !isReceived }, [_btnReceive, _txtReceived, _txtNoNum]);
    _img_red.active = isReached && !isReceived && levelGiftHelper.isAffordable(pack);
    this.showCost(pack);
    // The next pack, which costs more, takes its place while the rewards cover it.
    _btnReceive.awaitsRest = true;
    _rewards.$ScrollViewE.setScrollviewDatas(reward_item, { show, flag: isReceived });
  }

  private showCost({ cost: [cost] }: ListedPack): void {
    const { _tenSp, _tenMoney } = this.$ui;
    if (cost) showItemPicture(_tenSp.$Sprite, cost.id, true);
    _tenMoney.$Label.string = `${cost?.num ?? 0}`;
  }

  _onBtnReceiveTouchEnd(): void {
    const { cost, level } = this.data!;
    if (itemInfoPrefab.checkCountShow(cost.slice(0, 1))) return;
    levelGiftHelper.levelPackBuy({ buyLevel: level }, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      ReminderProxy.changeValue(Red.LevelGift);
    });
  }
}
