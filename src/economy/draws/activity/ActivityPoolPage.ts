import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { diamondDrawsLeft, isCapped, poolCost, poolOf } from './activityPool';
import '@/economy/draws/rewards/buildTimesRewards';
import { DrawPage } from '@/economy/draws/DrawPage';
import type { DrawCostInfo, SummonRow } from '@/economy/draws/drawTypes';
import { showRankBadge } from '@/economy/draws/senior/rankBadge';

const FORMAT = 'YYYY/MM/DD HH:mm';

/** The base of pages whose pool runs as an activity; they are told which one, and `showPool` draws it. */
export abstract class ActivityPoolPage extends DrawPage {
  protected activityId = 0;
  protected abstract readonly ground: number | undefined;

  protected abstract showPool(pool: SummonRow): void;
  protected abstract isFree(): boolean;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.refresh();
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.ACTIVITY_BUILD_CARD, this.refresh, this);
    Invoke.Event.on(EventKeyEnum.build_wish_set_hero, this.refresh, this);
  }

  protected get pool(): SummonRow | null {
    return this.activityId ? poolOf(this.activityId) : null;
  }

  protected get cost(): DrawCostInfo | null {
    const { pool, activityId, ground } = this;
    return pool && poolCost(pool, activityId, ground === undefined ? {} : { bgIndex: ground });
  }

  refresh(): void {
    super.refresh();
    const { pool } = this;
    if (!pool) return;
    this.showDiamonds();
    this.showFree();
    this.schedule(this.showFree, 1);
    this.showPool(pool);
  }

  /** From when to when the pool is open. */
  protected showOpenTime(label: Node): void {
    const { userData } = Invoke;
    const { startTime = [], endTime = [] } = ActivityHelper.getActivityInfoById(this.activityId) ?? {};
    const times = [startTime, endTime].map((time) =>
      userData.getServerMomentBy(userData.getActivityTime(time)).format(FORMAT),
    );
    label.$i18nLabel.init('5_buildWish1', [times.join(' ~ ')]);
  }

  private showDiamonds(): void {
    const { _imgDiamondTimes, _labDiamondTimes } = this.$ui;
    _imgDiamondTimes.active = isCapped(this.activityId);
    _labDiamondTimes.$i18nLabel.init('5_buildWish5', [diamondDrawsLeft(this.activityId)]);
  }

  private showFree(): void {
    const { _wishFree, _wishOne } = this.$ui;
    _wishFree.active = this.isFree();
    _wishOne.active = !_wishFree.active;
    _wishFree.$Reminder.setRedCount(Number(_wishFree.active));
  }

  protected showTimesRewards({ id, summon_reward }: SummonRow): void {
    const { _buildTimesRewards } = this.$ui;
    _buildTimesRewards.active = Boolean(summon_reward);
    if (summon_reward) _buildTimesRewards.$buildTimesRewards.setData({ activityId: this.activityId, summonId: id });
  }

  protected showRanking(): void {
    showRankBadge(this.node, -260, 135);
  }
}
