import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asNow } from '@/player/asNow';
import { playerName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import { requestRewards } from '@/bag/requestRewards';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { type FirstReacher, rankHelper } from './rankHelper';

/** A milestone of a ranking, as the player sees it. */
export interface RankRewardRow {
  id: number;
  /** Missing while nobody has reached it. */
  reachUserInfo?: FirstReacher;
  bReceive: boolean;
}

const PHANTOM_HALL = 6;

export const milestonesOf = (rankType: number): RankRewardRow[] =>
  Invoke.Config.getRowInfos('rankReward', 'rank_id', rankType).map(({ id }) => {
    const reached = rankHelper.getReached(id);
    return {
      id,
      reachUserInfo: reached && (reached.reachUserInfo ?? { createTime: 0 }),
      bReceive: rankHelper.isReceived(id),
    };
  });

/** A milestone, who was the first to reach it, and its reward for everybody. */
@component('rankRewardItem')
export class rankRewardItem extends DizaView<RankRewardRow> {
  protected show({ id, reachUserInfo, bReceive }: RankRewardRow): void {
    const { _nodeReach, _labWait, _labNotFinished, _btnReceive, _btnReceived } = this.$ui;
    this.showMilestone(id);
    _nodeReach.active = Boolean(reachUserInfo);
    _labWait.active = _labNotFinished.active = !reachUserInfo && rankHelper.rankData !== null;
    _btnReceive.active = Boolean(reachUserInfo) && !bReceive;
    _btnReceived.active = Boolean(reachUserInfo) && bReceive;
    if (reachUserInfo) this.showReacher(asNow(reachUserInfo));
  }

  private showMilestone(id: number): void {
    const { text, param, rank_id, stats_bonus } = Invoke.Config.getRowInfo('rankReward', 'id', id)!;
    const floor = rank_id === PHANTOM_HALL && Invoke.Config.getRowAttr('Virtual_drill_floor', 'fb_id', param, 'floor');
    this.$ui._labTitle.$i18nLabel.init(text, [floor || param]);
    const [reward] = stats_bonus;
    if (reward) this.$ui._itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
  }

  private showReacher({ nickname, createTime, flag }: FirstReacher): void {
    const { _labName, _labTime, _headPrefab } = this.$ui;
    _labName.$Label.string = playerName(nickname);
    const date = Invoke.userData.getServerMomentBy(createTime).format('YYYY/MM/DD');
    _labTime.$i18nLabel.init('3_rankReward6', [date]);
    _headPrefab.$headPrefab.setData({ flag });
  }

  _onBtnReceiveTouchEnd(): void {
    requestRewards('game.rankHandler.rankReward', { id: this.data!.id }, () => {
      rankHelper.refreshReds();
      Invoke.Event.emit(EventKeyEnum.UPDATERANKREWARD);
    });
  }
}
