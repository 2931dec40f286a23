/*
 * Draws the pass of an activity: the player's level and experience, the free and the paid line,
 * and a column of rewards for each level. All of it comes from the activity's state, with
 * activityPassHelper supplying the tables and the red dots. A claim stores the state that the
 * server answers with; one made in a column also emits an event, on which the panel fetches and so
 * catches up. Columns get the activity's id along with their row, as they need it to claim.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { RowOf } from '@/core/tables';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import '@/player/Reminder';
import { priceOf } from '@/pay/priceOf';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { activityPassHelper } from './activityPassHelper';
import type { activityPassUnLockPrefab } from './activityPassUnLockPrefab';
import { PassColumn } from './PassColumn';
import { SlotState } from './passModel';
import type { warOrderBuyPrefab } from './warOrderBuyPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/activityPass/';

/** The battle pass that runs as an activity. */
@component('activityPass')
export class activityPass extends ActivityPanel<ActivityType.activityPass> {
  onLoad(): void {
    // Progress of tasks redraws from the state at hand, whereas the events below ask for a new
    // one.
    Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, this.updateUI, this);
    // The server doesn't push what purchases change here.
    for (const event of [EventKeyEnum.activityPass_update, EventKeyEnum.recharge_succ]) {
      Invoke.Event.on(event, this.fetchState, this);
    }
  }

  protected opened(): void {
    this.fetchState();
    // Begins with the last level of which all was claimed: a claim takes those before it, too.
    const { status, exchangeArr = [], exchangeArr2 = [] } = this.state;
    // With the paid line bought, a level counts when both lines are claimed: 5 free and 3 paid
    // claims give 3, and the list begins at index 2. Without it, the free claims alone decide.
    const claimed = status ? Math.min(exchangeArr.length, exchangeArr2.length) : exchangeArr.length;
    if (claimed > 1) this.$ui._scrollview.$ScrollViewE.scrollToIndex(claimed - 1);
  }

  protected show(): void {
    const { state } = this;
    const { _labExp, _buyLevel, _exp, _btnTask, _scrollview, _last, _time } = this.$ui;
    const { level = 0, status } = state;
    _labExp.$i18nLabel.init('4_WARORDER11', [level]);
    // At the top level there is nothing left to buy or gain, so both buttons go.
    _buyLevel.active = _exp.active = level < activityPassHelper.getTopLevel();
    _exp.$Reminder.setRedCount(Number(activityPassHelper.getDataRed(state)));
    _btnTask.$Reminder.setRedCount(Number(activityPassHelper.getTaskRed(state)));
    this.showProgress(level, state.exp ?? 0);
    this.showLine(Boolean(status));
    _scrollview.$ScrollViewE.setScrollviewDatas(activityPassHelper.getPassRewardList(), this.activityId);
    // This level stands outside the list, so it is handed the activity's id here, as the list does
    // for its own columns; its claim would lack the id otherwise.
    _last.getComponent(activityPassItem)!.setData(activityPassHelper.getPassLastReward(), 0, [], this.activityId);
    this.showTimeLeft(_time);
  }

  private showProgress(level: number, exp: number): void {
    const [now, next] = activityPassHelper.getNeeded_exp(level);
    // Experience is a running total, and the table holds the total at which a level begins. With
    // 350, a level from 300 and the next from 400, this gives 50 of 100. A total below the level's
    // beginning counts as 0.
    const [gained, needed] = [Math.max(0, exp - now), next - now];
    // After the last level the next threshold is 0, so the need is not positive: the bar is full,
    // and nothing is divided by zero or less.
    this.$ui._progressBar.$ProgressBar.progress = needed > 0 ? gained / needed : 1;
    this.$ui._labProgress.$Label.string = needed > 0 ? `${gained}/${needed}` : '';
  }

  /** The free line is always open. */
  private showLine(isBought: boolean): void {
    const { _unLockMask, _unLockMask1, _icon, _icon1, _price1 } = this.$ui;
    _unLockMask.active = false;
    _icon.active = true;
    _unLockMask1.active = !isBought;
    _icon1.active = isBought;
    // The price is divided by 100 for display, as in PassSale: 600 is shown as 6.
    _price1.$i18nLabel.init('3_commonMoney', [priceOf(activityPassHelper.getConfig()?.unlock_param_1) / 100]);
  }

  _onExpTouchEnd(): void {
    const { status, weeklyExp } = this.state;
    // The order decides which message appears: the missing purchase comes first, then experience
    // that isn't waiting. Just a weeklyExp of exactly 0 gets through to the claim, so a state
    // without the field doesn't.
    if (!status) TooltipText.i18nShow('4_WARORDER27');
    else if (weeklyExp !== 0) TooltipText.i18nShow('4_SPACE6');
    else {
      claim(this.activityId, { buyExp: 1 }, ({ result }) => {
        // Stored before the redraw, which reads the state again.
        activityPassHelper.setActivityData(result.activityData);
        TooltipText.i18nShow('4_WARORDER32');
        this.updateUI();
      });
    }
  }

  _onBuyLevelTouchEnd(): void {
    // The third argument is the mode under which the dialog's deal is registered with countDeal,
    // and the id is the data for that deal.
    openScreen<warOrderBuyPrefab>(
      'mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab',
      'Canvas',
      'activityPass',
      this.activityId,
    );
  }

  _onBtnTaskTouchEnd(): void {
    openScreen(`${FOLDER}activityPassTask`, 'Canvas');
  }

  _onBtn1TouchEnd(): void {
    openScreen<activityPassUnLockPrefab>(`${FOLDER}activityPassUnLockPrefab`, 'Canvas', this.activityId);
  }
}

/** A level of the pass; a claim takes everything that waits. */
@component('activityPassItem')
export class activityPassItem extends PassColumn<RowOf<'eventPassRewardConfig'>, number> {
  protected show({ level: own, reward_0, reward_1 }: RowOf<'eventPassRewardConfig'>): void {
    const { level = 0, status, exchangeArr = [], exchangeArr2 = [] } = activityPassHelper.getActivityData();
    // Claimed wins over everything else; then the line has to be open and the level reached. For a
    // player at level 4, an unclaimed level 3 is claimable and level 5 is closed, and in an
    // unbought paid line both are closed.
    const stateOf = (claimed: readonly number[], isOpen: boolean): SlotState =>
      claimed.includes(own) ? SlotState.claimed : isOpen && level >= own ? SlotState.claimable : SlotState.closed;
    this.$ui._labLevel.$Label.string = `${own}`;
    const paid = stateOf(exchangeArr2, Boolean(status));
    // The order sets the places from the top. The two paid rewards share one state because the
    // claims are recorded by level, and a missing reward hides its button.
    this.showRewards([
      { reward: reward_0[0], state: stateOf(exchangeArr, true) },
      { reward: reward_1[0], state: paid },
      { reward: reward_1[1], state: paid },
    ]);
  }

  protected claim(): void {
    // Calls the imported function, not this method. The place of the tapped reward isn't needed,
    // as the request names none.
    claim(this.other!, {}, ({ result }) => {
      activityPassHelper.setActivityData(result.activityData);
      // Follows the storing, so that listeners find the new state.
      Invoke.Event.emit(EventKeyEnum.activityPass_update);
    });
  }
}
