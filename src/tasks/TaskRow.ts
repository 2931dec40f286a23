import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { JumpManager } from '@/player/JumpManager';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import type { TaskRecord } from '@/tasks/taskData';

/** Tasks whose goal is counted in hundredths. */
const HUNDREDTHS = 7102;

/** Tasks as lists show them: what can be claimed first, then what lies ahead, then what is done. */
export function taskOrder(ids: readonly number[]): number[] {
  const { taskData } = Invoke;
  const rank = (id: number) => (taskData.isReceiveByTaskId(id) ? 2 : taskData.isReachByTaskId(id) ? 0 : 1);
  return ids.filter((id) => taskData.getTaskByTaskId(id)).sort((a, b) => rank(a) - rank(b) || a - b);
}

/** How far the player is; of tasks that can be done several times, with the present turn. */
export function progressOf(
  id: number,
  { progress, totalProgress, ...task }: TaskRecord,
  turns: number,
): [number, number] {
  const scale = 'type' in task && task.type === HUNDREDTHS ? 100 : 1;
  const [done, need] = [progress / scale, totalProgress / scale];
  if (turns <= 1) return [Math.min(done, need), need];
  return [done / need >= turns ? need : done - Invoke.taskData.getReceiveCount(id) * need, need];
}

/** The base of the rows of an activity's tasks, which the task store counts; their data is the task's id. */
export abstract class TaskRow<Info = number> extends ClaimRow<number, Info> {
  protected readonly progressOf = progressOf;

  /** Runs once a reward was claimed. */
  protected abstract claimed(): void;

  protected show(id: number): void {
    const { _title, _btnReceive, _labComplete, _ahead, _btnGo, _labUnlock } = this.$ui;
    const row = Invoke.Config.getRowInfo('task', 'id', id);
    const task = Invoke.taskData.getTaskByTaskId(id);
    if (!row || !task) return;
    const turns = row.repeat_limit || 1;
    const [num, need] = this.progressOf(id, task, turns);
    _title.$i18nLabel.init(row.quest_desc ?? row.quest_name, [need]);
    _labUnlock.$i18nLabel.init('4_WARORDER21', [turns - Invoke.taskData.getReceiveCount(id)]);
    const isReceived = Invoke.taskData.isReceiveByTaskId(id);
    const isAchieve = !isReceived && Invoke.taskData.isReachByTaskId(id);
    const { reward, target_ui } = row;
    this.showTask({ num, need, reward, isAchieve, isReceived, target_ui }, [_btnReceive, _labComplete, _ahead, _btnGo]);
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive<{ rewards: ItemAmount[] }>({ taskIds: [this.data!] }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      this.claimed();
      this.updateUI();
    });
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(Invoke.Config.getRowAttr('task', 'id', this.data!, 'target_ui') ?? 0);
  }
}
