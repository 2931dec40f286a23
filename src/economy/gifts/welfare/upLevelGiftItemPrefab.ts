import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showVipUp } from '@/pay/rechargeScreens';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { type LevelGiftRow, welfarePrefabHelper } from './welfarePrefabHelper';

/** The gift for a level. */
@component('upLevelGiftItemPrefab')
export class upLevelGiftItemPrefab extends ClaimRow<LevelGiftRow> {
  protected show(row: LevelGiftRow): void {
    const { _textTitle, _desc, _btnReceive, _txtReceived, _txtNoNum } = this.$ui;
    const { level: num = 0 } = Invoke.userData.getUserInfo();
    const isClaimed = welfarePrefabHelper.isLevelClaimed(row);
    const isReached = num >= row.level;
    _textTitle.$i18nLabel.init('11_activity119', [row.level]);
    _desc.$i18nLabel.init('11_activity118', [row.level]);
    this.showTask(
      {
        num,
        need: row.level,
        reward: row.reward_item,
        isAchieve: isReached && !isClaimed,
        isReceived: isReached && isClaimed,
      },
      [_btnReceive, _txtReceived, _txtNoNum],
    );
  }

  /** What the gifts bring may raise the VIP level. */
  _onBtnReceiveTouchEnd(): void {
    const { vip } = Invoke.userData.getVip();
    welfarePrefabHelper.levelGiftReceive({}, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr, cbClick: () => showVipUp(vip) });
      ReminderProxy.changeValue(Red.UpLevel);
    });
  }
}
