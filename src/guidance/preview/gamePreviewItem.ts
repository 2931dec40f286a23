import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, instantiate, type NodeData } from '@/engine';
import { netTaskHelper } from '@/tasks/netTaskHelper';
import { DizaView } from '@/ui/screens/DizaView';
import type { PreviewInfo } from './gamePreview';
import type { PreviewEntry } from './gamePreviewHelper';
import { gamePreviewTask } from './gamePreviewTask';

/** A coming feature; a tap opens the tasks that lead to it. */
@component('gamePreviewItem')
export class gamePreviewItem extends DizaView<PreviewEntry, PreviewInfo> {
  /** One task; the prefab has it written out in place. */
  taskRow: NodeData | null = null;

  protected show(entry: PreviewEntry): void {
    const { _icon, _labName, _labText, _rewards, _labTasks, _imgOpen, _tasks } = this.$ui;
    const isOpen = this.other?.openId === entry.id;
    this.node.height = isOpen ? entry.itemOpenH : entry.itemH;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/city/${entry.icon}`, _icon.$Sprite);
    _labName.$i18nLabel.init(entry.name);
    _labText.$i18nLabel.init(entry.text);
    const rewards = Invoke.Config.getRowAttr('task', 'id', entry.task_reward, 'reward') ?? [];
    _rewards.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
    const done = entry.task.filter((id) => Invoke.taskData.isReachByTaskId(id)).length;
    _labTasks.$Label.string = `${done}/${entry.task.length}`;
    this.showReward(entry.task_reward);
    _imgOpen.angle = isOpen ? 180 : 0;
    _tasks.active = isOpen;
    if (isOpen) this.showTasks(entry.task);
  }

  private showReward(task: number): void {
    const { _btnReceive, _labReceived } = this.$ui;
    _btnReceive.active = Invoke.taskData.isEnableReceiveByTaskId(task);
    _labReceived.active = Invoke.taskData.isReceiveByTaskId(task);
  }

  private showTasks(tasks: readonly number[]): void {
    const { _tasks } = this.$ui;
    while (_tasks.children.length < tasks.length) _tasks.addChild(instantiate(this.taskRow!));
    for (const [i, row] of _tasks.children.entries()) {
      row.active = i < tasks.length;
      if (row.active) row.getComponent(gamePreviewTask)!.setData(tasks[i]);
    }
  }

  _onBtnOpenTouchEnd(): void {
    const { data, other } = this;
    if (!data || !other) return;
    const isOpen = other.openId === data.id;
    other.openId = isOpen ? null : data.id;
    if (isOpen) other.cbUp();
    else other.cbDown();
  }

  _onBtnReceiveTouchEnd(): void {
    netTaskHelper.receive<{ rewards: ItemAmount[] }>({ taskIds: [this.data!.task_reward] }, ({ result }) =>
      getItems.show({ getItemList: result?.rewards }),
    );
  }
}
