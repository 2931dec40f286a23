/*
 * Each progress update redraws the whole popup from the task helper: first the present stage is
 * found, then the stage marks, the tasks of that stage and the big task are handed to their views.
 * The task cells receive nothing but an id and look up the config row and the player's record
 * themselves. The same cell class serves the list and the big reward. Nothing about progress is
 * stored here, so the views can be redrawn at any time.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { TaskItem } from '@/tasks/TaskItem';
import type { TaskRecord } from '@/tasks/taskData';
import { sortTasks } from '@/tasks/taskLists';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { pvpColstarTaskHelper as helper } from './pvpColstarTaskHelper';

const MARKS = 'mainScene/img/pvpColstar/pvpColstarTask/';
const DONE = 3;
/** Of a stage's mark. */
const WIDTH = 150;

/** The tasks of the star-map war: those of the present stage, the stages, and the reward above them all. */
@component('pvpColstarTaskPrefab')
export class pvpColstarTaskPrefab extends Popup {
  start(): void {
    Invoke.Event.on(Event.notify_updateTaskProgress, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    // Must come before getGroup below. Otherwise the list would stay at a stage whose rewards have
    // all been received.
    helper.updateGroup();
    const stages = helper.getStages();
    const { _stages } = this.$ui;
    // Centres the marks while they fit: with a width of 750 and 3 stages, (750 - 450) / 2 gives
    // 150. If they need more room than there is, the list starts at 0.
    _stages.x = Math.max(0, _stages.width - WIDTH * stages.length) / 2;
    _stages.$ScrollViewE.setScrollviewDatas(
      stages.map((stage): StageMark => ({ order: helper.isStageDone(stage) ? DONE : 0 })),
    );
    const tasks = sortTasks(helper.getTasks(helper.getGroup()).map((taskId) => ({ taskId })));
    this.$ui._tasks.$ScrollViewE.setScrollviewDatas(tasks.map(({ taskId }) => taskId));
    // The id is 0 if the config has no big task. The cell then stops early, provided that no task
    // has this id.
    this.$ui._big.getComponent(pvpColstarTaskItemPrefab)!.setData(helper.getBigTask());
  }
}

/** How often a task is done, of the times that it can be, or how far a single one has come. */
export function stepsOf({ progress, totalProgress }: TaskRecord, times: number, received: number): [number, number] {
  // Once all rewards are received the record's progress no longer matters: 3 of 3 received is
  // shown as 3/3.
  if (times > 0 && received === times) return [times, times];
  // Progress runs on over all repeats: 7 steps at 3 each, with 5 times allowed, give 2 of 5. The
  // cap keeps extra progress from showing more than 5.
  if (times > 1) return [Math.min(Math.floor(progress / totalProgress), times), times];
  // A single task, or one without a repeat limit, shows its own steps: 12 of 10 becomes 10/10.
  return [Math.min(progress, totalProgress), totalProgress];
}

/** A task, by its id. */
@component('pvpColstarTaskItemPrefab')
export class pvpColstarTaskItemPrefab extends TaskItem<number> {
  protected show(id: number): void {
    const row = Invoke.Config.getRowInfo('task', 'id', id);
    if (!row) return;
    this.showTask(row);
    const { _labName, _progressBar, _labProgress, _labNoComplete, _labComplete, _btnReceive, _btnGo } = this.$ui;
    _labName.$i18nLabel.init(row.quest_name, [row.num, ...(row.params ?? [])]);
    const task = Invoke.taskData.getTaskByTaskId(id);
    // Reads the state of the other three nodes, so it has to stay after showTask and their last
    // change. The label is only for a task with a record and with none of those nodes showing.
    _labNoComplete.active = task !== undefined && !_labComplete.active && !_btnReceive.active && !_btnGo.active;
    // Without a record the name is written, but the progress bar and its text keep what they had.
    if (!task) return;
    const [done, all] = stepsOf(task, row.repeat_limit ?? 0, Invoke.taskData.getReceiveCount(id));
    _progressBar.$ProgressBar.progress = done / all;
    _labProgress.$Label.string = `${done}/${all}`;
  }

  _onBtnReceiveTouchEnd(): void {
    // Kept before the request, so that the callback shows the reward of the task that was asked
    // for, even if the cell has been given another id since.
    const id = this.data!;
    netTaskHelper.receive({ taskIds: [id] }, () => {
      // The reward shown comes from the config row, not from the server's answer.
      getItems.show({ getItemList: explained(Invoke.Config.getRowAttr('task', 'id', id, 'reward') ?? []) });
      this.updateUI();
    });
  }
}

interface StageMark {
  /** 3 for a stage that is done. */
  order: number;
}

@component('pvpColstarTaskStagePrefab')
export class pvpColstarTaskStagePrefab extends DizaView<StageMark> {
  protected show({ order }: StageMark): void {
    // DONE picks the ticked picture; any other order gets the plain one.
    Invoke.Loader.loadSpriteFrame(`${MARKS}${order === DONE ? 'task_gou' : 'task'}`, this.$ui._imgMark.$Sprite);
    this.$ui._labStage.$i18nLabel.init('colstar_taskStage', [this.index + 1]);
  }
}
