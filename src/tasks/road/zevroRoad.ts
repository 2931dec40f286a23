/*
 * Draws one level of the growth road with its rewards and tasks, a bar of all levels below, and
 * sends the claims for both levels and tasks. The level in view and the level reached are held
 * apart: a tap in the bar moves only the first, refresh sets both to the current level. draw runs
 * showLevel, which ends in showState, and then showBar. Task rows and bar items don't call this
 * class but emit events that start listens to. After a successful claim, refresh picks up whatever
 * level is current by then.
 */
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { whenOutdated } from '@/net/missed';
import '@/bag/itemNum';
import '@/player/Reminder';
import { FullScreen } from '@/ui/screens/FullScreen';
import { netTaskHelper } from '../netTaskHelper';
import { currentLevel, levelRewards, levelTasks, type RoadLevel, roadLevels, showLevelPicture } from './growthRoad';
import { zevroRoadBottomPrefab } from './zevroRoadBottomPrefab';
import { zevroRoadLev } from './zevroRoadLev';
import { zevroRoadReward } from './zevroRoadReward';

const BAR = 'mainScene/prefabs/zevroRoad/zevroRoadBottomPrefab';
/** How far the level bar comes up from below. */
const RISE = 125;
const REWARDS = 4;
const NO_TEXT = '0';

/** The growth road: the tasks of one level at a time, what they lead to, and the way through all levels. */
@component('zevroRoad')
export class zevroRoad extends FullScreen {
  /** The level that the player looks at, and the one that he has reached. */
  private level!: RoadLevel;
  /**
   * Written in refresh alone, so follow can compare it with currentLevel() and notice that the
   * player has moved on.
   */
  private reached = 0;
  /**
   * The task ids of the level in view, refilled by showState; receiveTasks picks from them what to
   * claim.
   */
  private dataList: readonly number[] = [];
  private bar?: zevroRoadBottomPrefab;

  start(): void {
    const { Event } = Invoke;
    const { _itemNumGold, _itemNumDiamond } = this.$ui;
    Event.on(EventKeyEnum.zevroRoadTask_updateUI, () => this.refresh(), this);
    Event.on(EventKeyEnum.zevroRoadTask_receives, this.receiveTasks, this);
    Event.on(EventKeyEnum.ZEVROROADITEM_CLICK, ({ lev }) => this.view(lev), this);
    // The progress may come after the reply to a claim.
    Event.on(EventKeyEnum.notify_updateTaskProgress, this.showState, this);
    whenOutdated(this, this.follow);
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    this.refresh();
  }

  get curLev(): number {
    return this.level?.lev ?? 0;
  }

  /** Back to the current level; with an animation its tasks slide in. */
  @isComponentValid()
  private refresh(animate = false): void {
    const level = currentLevel();
    // Without a current level the screen keeps what it showed, and reached stays as it was.
    if (!level) return;
    this.level = level;
    this.reached = level.lev;
    this.draw();
    if (animate) this.slideIn();
  }

  private follow(): void {
    // The same level means that only its state may have changed, so draw is enough and keeps the
    // level that the player looks at. refresh would take him back to the current one.
    if (currentLevel()?.lev === this.reached) {
      this.draw();
      return;
    }
    // It was claimed, but the answer got lost.
    Invoke.Event.emit('guide_zevroRoadReceiveLev');
    this.refresh();
  }

  private view(lev: number): void {
    const level = roadLevels().find((row) => row.lev === lev);
    // A tap on the level already in view does nothing. Otherwise only the upper part is drawn
    // again, since the bar depends on the level reached and not on the one in view.
    if (!level || lev === this.curLev) return;
    this.level = level;
    this.showLevel();
  }

  // ---- Drawing

  private draw(): void {
    this.showLevel();
    this.showBar();
  }

  private showLevel(): void {
    const { lev, more_desc } = this.level;
    const { _rewardBg1, _labMoreDesc, _rewardIcon, _rewards, _mainReward, _level } = this.$ui;
    // The text '0' counts as no text, just like an empty or absent one.
    const hasMore = Boolean(more_desc) && more_desc !== NO_TEXT;
    _rewardBg1.active = _labMoreDesc.active = hasMore;
    _labMoreDesc.$i18nLabel.init(hasMore ? more_desc! : '');
    showLevelPicture(_rewardIcon.$Sprite, lev);
    // At most four rewards are listed and the first also floats as the main one. A claim still
    // shows all of them.
    const rewards = levelRewards(this.level).slice(0, REWARDS);
    _rewards.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
    _mainReward.active = rewards.length > 0;
    _mainReward.getComponent(zevroRoadReward)!.setData(rewards[0]);
    // The label compares the level in view with the current one, so currentLevel() is asked here;
    // this.curLev would give the level in view and make each look current.
    _level.getComponent(zevroRoadLev)!.setData({ ...this.level, curLev: currentLevel()?.lev ?? lev });
    this.showState();
  }

  /** What changes with the player's progress. */
  private showState(): void {
    // Progress can be announced before refresh has found a level, and then there is nothing to
    // draw.
    if (!this.level) return;
    const { taskData } = Invoke;
    const { _btnReceiveLev, _taskGet, _tasking, _progressBar, _labProgress, _scrollview } = this.$ui;
    // The level itself is a task with its own id. It is either waiting to be claimed, claimed or
    // still under way, so exactly one of the three nodes below is active.
    const isWaiting = taskData.isEnableReceiveByTaskId(this.level.id);
    const isClaimed = taskData.isReceiveByTaskId(this.level.id);
    _btnReceiveLev.active = isWaiting;
    _btnReceiveLev.$Reminder.setRedCount(Number(isWaiting));
    _taskGet.active = isClaimed;
    _tasking.active = !isWaiting && !isClaimed;
    this.dataList = levelTasks(this.level);
    _scrollview.$ScrollViewE.setScrollviewDatas(this.dataList);
    const share = shareDone(this.dataList);
    _progressBar.$ProgressBar.progress = share;
    _labProgress.$Label.string = percent(share);
  }

  private slideIn(): void {
    const { _scrollview } = this.$ui;
    // The resting place is read before the list is moved 600 aside, so that the tween ends where
    // the list began.
    const { x } = _scrollview;
    _scrollview.x = x + 600;
    tween(_scrollview).to(0.2, { x }).start();
  }

  private showBar(): void {
    // The bar shows the share of the current level even while another one is in view.
    const data = { curLev: this.reached, progress: percent(shareDone(levelTasks(currentLevel()!))) };
    if (this.bar) {
      this.bar.setData(data);
      return;
    }
    // The bar is loaded once; later calls find this.bar and only pass new data.
    Invoke.Loader.loadPrefabSingle(BAR, this.$ui._bottomLayer, 'bar', (node) => {
      this.bar = node.getComponent(zevroRoadBottomPrefab)!;
      // The widget has to place the node before y is read, because that y is where the rise of 125
      // ends.
      node.$Widget.arrange();
      this.bar.setData(data);
      const { y } = node;
      node.y = y - RISE;
      tween(node).to(0.3, { y }).start();
    });
  }

  // ---- Claiming

  _onBtnReceiveLevTouchEnd(): void {
    // Worked out before the request, as this.level may be another one by the time the reply comes.
    const rewards = explained(levelRewards(this.level));
    netTaskHelper.receive({ taskIds: [this.level.id] }, () => {
      getItems.show({ getItemList: rewards });
      Invoke.Event.emit(EventKeyEnum.zevroRoad_update);
      Invoke.Event.emit('guide_zevroRoadReceiveLev');
      this.refresh(true);
    });
  }

  private receiveTasks(): void {
    // Only tasks that are reached and not yet claimed are sent; with none of them no request is
    // made.
    const taskIds = this.dataList.filter((id) => Invoke.taskData.isEnableReceiveByTaskId(id));
    if (taskIds.length === 0) return;
    netTaskHelper.receive<{ rewards?: ItemAmount[] }>({ taskIds }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.refresh();
    });
  }
}

/**
 * Counts claimed tasks, not merely reached ones: 3 claimed of 7 give 0.4286, which percent turns
 * into 43%. An empty list gives 0 instead of dividing by zero.
 */
const shareDone = (tasks: readonly number[]): number =>
  tasks.length ? tasks.filter((id) => Invoke.taskData.isReceiveByTaskId(id)).length / tasks.length : 0;

const percent = (share: number): string => `${Math.round(share * 100)}%`;
