import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { UserInfo } from '@/player/userInfo';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Diza } from '@/ui/screens/Diza';
import { inFront } from '@/ui/screens/inFront';
import { type CountdownOptions, countdown, DAYS_LEFT } from '@/ui/widgets/countdown';
import { ActivityHelper } from './ActivityHelper';
import type { ActivityInfo, ActivityState, ActivityType } from './activityTypes';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** What the panel takes, for the top bar. */
    [EventKeyEnum.activitie_showmoney]: [items: readonly { id: number }[], activityId: number];
  }
}

export interface TimeLeft extends CountdownOptions {
  /** Counts to so many milliseconds before the end. */
  before?: number;
}

/**
 * The base of what a container shows for an activity. The container tells it which one; `show` draws it then, and
 * again whenever the server changes the player's state in it, and on every new day.
 *
 *     @component('sevenActivity')
 *     export class sevenActivity extends ActivityPanel<ActivityType.sevenActivity> {
 *       protected show({ dataList }: ActivityInfo<ActivityType.sevenActivity>) {
 *         this.$ui._days.$ScrollViewE.setScrollviewDatas(dataList.sevenDay, this.activityId);
 *         this.showTimeLeft(this.$ui._time);
 *       }
 *     }
 */
export abstract class ActivityPanel<T extends ActivityType = ActivityType> extends Diza {
  activityId = 0;
  /** Puts another panel in its place: nothing that it remembers of one run of an event may count in the next one. */
  renew?: () => void;
  /** Missing until the panel has begun to show one. */
  private run?: string;
  /** Something has changed while another tab was shown. */
  private isOutdated = false;
  private marksVisits = false;
  /** For panels whose cells go by what a helper holds: once the player returns, that may be of another activity. */
  protected readonly drawsAtReturn: boolean = false;

  /** Draws the activity; it has a panel and is in the list. */
  protected abstract show(activity: ActivityInfo<T>): void;
  /**
   * Runs once, before the first drawing: to ask the server for more (`askUntilKnown`), or to remember that the player
   * was here.
   */
  protected opened?(activity: ActivityInfo<T>): void;
  /** The one or two items that count here; the container shows how many of them the player has. */
  protected getMoney?(): readonly ({ id: number } | undefined)[];

  get activity(): ActivityInfo<T> | undefined {
    return ActivityHelper.getActivityInfoById<T>(this.activityId);
  }

  /** What the server keeps of the player here; empty before the first change. */
  get state(): ActivityState<T> {
    const { activity } = this;
    return (activity && ActivityHelper.getActivityData<T>(activity.type, this.activityId)) ?? {};
  }

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.begin();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.onUserChange, this);
    whenOutdated(this, this.updateUI);
    if (this.drawsAtReturn) Invoke.Event.on(EventKeyEnum.switch_main, inFront(this, this.updateUI), this);
    this.begin();
  }

  onEnable(): void {
    if (this.isOutdated || this.drawsAtReturn) this.updateUI();
    if (this.isStarted) this.showMoney();
  }

  private showMoney(): void {
    const items = this.getMoney?.().filter((item) => item !== undefined) ?? [];
    if (items.length > 0) Invoke.Event.emit(EventKeyEnum.activitie_showmoney, items, this.activityId);
  }

  updateUI(): void {
    const { activity } = this;
    if (!activity || !this.isStarted || !this.node.isValid) return;
    this.isOutdated = !this.node.activeInHierarchy;
    if (this.isOutdated) return;
    if (this.renew && this.run !== undefined && this.run !== ActivityHelper.getRun(this.activityId)) {
      this.node.destroy();
      this.renew();
      return;
    }
    this.show(activity);
    if (this.marksVisits && ActivityHelper.isTodayNotOpen(this.activityId)) this.markOpened(activity);
  }

  /** Until the end of the activity, in its usual words. */
  protected showTimeLeft(label: Node, { before = 0, ...options }: TimeLeft = {}): void {
    const { endTime } = this.activity ?? {};
    const end = endTime ? Invoke.userData.getActivityTime(endTime) : 0;
    countdown(label, end - before, { keys: DAYS_LEFT, ...options });
  }

  /** Whether it ends within so many milliseconds. */
  protected isOver(before = 0): boolean {
    return ActivityHelper.isEnded(this.activityId, before);
  }

  /** Remembers that the player was here today, which some red dots wait for; from then on for each further day. */
  protected markOpened({ type, activityId }: ActivityInfo<T>): void {
    this.marksVisits = true;
    ActivityHelper.saveLastOpenTime(activityId);
    const red = ActivityHelper.getReminderTypeByActivityType(type);
    if (red !== null) ReminderProxy.changeValue(red);
  }

  /** Asks for the player's state anew; for kinds of which the server doesn't push every change. */
  protected fetchState(): void {
    const key = `${this.activity?.type}-${this.activityId}`;
    askUntilKnown(this, (answered) =>
      ActivityHelper.ActivityHelper_activityData(key, ({ result: { activityData } }) => {
        if (activityData) Invoke.userData.setUserInfo({ activityData: { [key]: activityData } });
        if (answered()) this.updateUI();
      }),
    );
  }

  private begin(): void {
    const { activity } = this;
    this.run = ActivityHelper.getRun(this.activityId);
    if (activity) this.opened?.(activity);
    this.showMoney();
    this.updateUI();
  }

  private onUserChange({ activityData }: Partial<UserInfo>): void {
    if (activityData && `${this.activity?.type}-${this.activityId}` in activityData) this.updateUI();
  }
}
