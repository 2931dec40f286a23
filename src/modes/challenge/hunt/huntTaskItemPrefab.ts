/*
 * Shows one task as a row with its progress, its rewards and the buttons that apply right now.
 * show hides the optional parts first, then showProgress and the branches for ext1100, ext1101 and
 * ext1102 turn on what the record calls for. The button handlers ask about the settling hour
 * before they do anything else. Receiving redraws the row after the answer, while accepting leads
 * to the line-up and closes the board through cbClose.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import '@/player/headPrefab';
import { headsOf } from './heads';
import { huntBattleHelper } from './huntBattleHelper';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { HuntEventType, type HuntTaskRecord, HuntTaskType as Type } from './huntRecords';
import { huntRules } from './huntRules';
import { huntTaskGetItemsPrefab } from './huntTaskGetItemsPrefab';
import type { HuntTaskReward } from './huntTaskRewardItemPrefab';
import { showWaitingTime } from './waitingTime';

const STRIPS = 'mainScene/img/huntPrefab/hunTaskPrefab/img_task_';
const SUNDAY = 0;
/** Seconds until the line-up covers the board. */
const LEAVE = 0.2;

/** What only some tasks show, and only at times. */
const OPTIONAL = [
  ...['_heads', '_boss', '_btnReceive', '_labReceived', '_labAgain', '_btnAccept'],
  ...['_labNotYet', '_btnPublish', '_labPause', '_btnCancel', '_labWaiting'],
] as const;

/** A task of the hunt with what can be done for it now. */
@component('huntTaskItemPrefab')
export class huntTaskItemPrefab extends DizaView<HuntTaskRecord, { cbClose(): void }> {
  /**
   * Missing progress counts as 0. A task with totalProgress 0 is done at once, which agrees with
   * the full bar that showProgress draws for it.
   */
  private get isDone(): boolean {
    return (this.data!.progress ?? 0) >= this.data!.totalProgress;
  }

  protected show(task: HuntTaskRecord): void {
    const { _strip, _labKind, _labDesc, _rewards } = this.$ui;
    const isOwnBoss = task.type === Type.Boss;
    Invoke.Loader.loadSpriteFrame(STRIPS + (isOwnBoss ? 'red' : 'blue'), _strip.$Sprite);
    _labKind.$i18nLabel.init(isOwnBoss ? '9_hunt_115' : '9_hunt_43');
    _labDesc.$i18nLabel.init(Invoke.Config.getRowAttr('task', 'id', task.taskId, 'quest_desc') ?? '');
    _rewards.$ScrollViewE.setScrollviewDatas(rewardsOf(task));
    // Has to come before the calls below: a row that gets another task would otherwise keep
    // buttons of the last one, since showFetter, showOwnBoss and showCall run only for their own
    // kind.
    for (const part of OPTIONAL) this.$ui[part].active = false;
    this.showProgress(task);
    if (task.ext1100) this.showFetter(task);
    if (task.ext1101) this.showOwnBoss(task.ext1101);
    if (task.ext1102) this.showCall(task.ext1102);
  }

  private showProgress({ progress = 0, totalProgress, isReceive = false }: HuntTaskRecord): void {
    const { _progressBar, _labProgress, _btnReceive, _labReceived } = this.$ui;
    // A total of 0 is drawn as 1/1, which also avoids a division by zero. Otherwise progress is
    // capped, so 7 of 5 reads 5/5.
    const goal = totalProgress || 1;
    const done = totalProgress ? Math.min(progress, goal) : 1;
    _progressBar.$ProgressBar.progress = done / goal;
    _labProgress.$Label.string = `${done}/${goal}`;
    _labReceived.active = isReceive;
    _btnReceive.active = !isReceive && this.isDone;
  }

  /** It can be done on each day of a period, which ends on a Sunday. */
  private showFetter({ ext1100, isReceive }: HuntTaskRecord): void {
    const { _heads, _labAgain } = this.$ui;
    _heads.active = true;
    _heads.$ScrollViewE.setScrollviewDatas(headsOf(ext1100?.fetterUserMap));
    // Only a task already claimed points to tomorrow, and on a Sunday there is no tomorrow left in
    // the period.
    _labAgain.active = isReceive && Invoke.userData.getServerRefreshMoment().day() !== SUNDAY;
    if (!_labAgain.active) return;
    const words = (left: number) => ({ str: 'hunt_taskAgain', params: [TimeTool.getStrHHmmss(left)] });
    countdown(_labAgain, TimeTool.getNextDayServerRefreshTime(), { words });
  }

  private showOwnBoss({ npcId, bCanPublish, publishTime }: NonNullable<HuntTaskRecord['ext1101']>): void {
    const { _boss, _labNotYet, _btnPublish, _labPause, _btnCancel, _labWaiting } = this.$ui;
    const head = Invoke.Config.getRowAttr('monster', 'bid', huntData.getMonsterByGroupId(npcId), 'head');
    _boss.active = true;
    Invoke.Loader.loadSpriteFrame(huntRules.getEventIcon(HuntEventType.Boss, head ?? ''), _boss.$Sprite);
    // A beaten leader keeps the picture; the labels and buttons below stay hidden as show left
    // them.
    if (this.isDone) return;
    // Exactly one of three states holds: not yet allowed, allowed with publishTime 0, or
    // published. Since isPublished includes bCanPublish, the button to publish and the one to
    // cancel never show together.
    const isPublished = bCanPublish && publishTime > 0;
    _labNotYet.active = !bCanPublish;
    _btnPublish.active = _labPause.active = bCanPublish && !isPublished;
    _btnCancel.active = _labWaiting.active = isPublished;
    if (isPublished) showWaitingTime(_labWaiting, publishTime);
    else if (bCanPublish) {
      // The time left is in milliseconds and rounded up, so 29400 reads [30]. At 0 the text is
      // empty and the pause vanishes without a redraw.
      const words = (left: number) => ({ str: left > 0 ? `[${Math.ceil(left / 1000)}]` : '', params: [] });
      // The cooldown is a span, while countdown wants the moment of the end, so the server's time
      // is added.
      countdown(_labPause, Invoke.userData.getServerTime() + huntData.getPublicCancelColdTime(), { words });
    }
  }

  private showCall({ publishUserInfo }: NonNullable<HuntTaskRecord['ext1102']>): void {
    this.$ui._heads.active = true;
    this.$ui._heads.$ScrollViewE.setScrollviewDatas(headsOf({ publishUserInfo }));
    this.$ui._btnAccept.active = !this.isDone;
  }

  // ---- Buttons

  _onBtnReceiveTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip()) return;
    // What is shown comes from the answer, not from the table behind rewardsOf, and the row is
    // redrawn only once that answer is there.
    huntNet.receiveTask(this.data!.taskId, ({ rewardArr, rewardFetterLev }) => {
      huntTaskGetItemsPrefab.show({ getItemList: rewardArr, rewardFetterLev });
      this.updateUI();
    });
  }

  _onBtnAcceptTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip() || BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_TASK_HUNT)) return;
    huntBattleHelper.goHuntEmbattleByBossTask(this.data!.taskId);
    this.scheduleOnce(() => this.other?.cbClose(), LEAVE);
  }

  _onBtnPublishTouchEnd(): void {
    // The button stays visible during the pause, so the tap itself must test the cooldown. Until
    // it is over nothing is sent and no tip appears.
    if (huntRules.isInLimitTimeWithTip() || huntData.getPublicCancelColdTime() > 0) return;
    huntNet.publishTask(this.data!.taskId, () => {});
  }

  _onBtnCancelTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip()) return;
    // The pause begins with the tap, not with the answer, so a row redrawn after the withdrawal
    // already finds the cooldown running.
    huntData.recordPublicCancelTime();
    huntNet.cancelPublishTask(this.data!.taskId, () => {});
  }
}

/** Calls of others bring the same to all; the rest depends on the player's grade. */
function rewardsOf({ type, taskId }: HuntTaskRecord): HuntTaskReward[] {
  const grade = huntData.getHuntInfo()?.gradeLev;
  // The table names a task anew for each grade, so lev picks the row, except for BossPublic, which
  // takes the first row with its id. If none fits, for instance while the hunt's info is unknown,
  // only the items of table `task` remain.
  const row = Invoke.Config.getRowInfos('fb_hunt_task').find(
    ({ lev, task_id }) => task_id[0] === taskId && (type === Type.BossPublic || lev === grade),
  );
  const fetter = row && row.add_buff_num > 0 ? [{ add_buff_num: row.add_buff_num }] : [];
  return [...fetter, ...(Invoke.Config.getRowAttr('task', 'id', taskId, 'reward') ?? [])];
}
