import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PassTaskItem } from '@/tasks/PassTaskItem';
import type { TaskEntry } from '@/tasks/taskEntries';
import { warOrderHelper } from './warOrderHelper';

/** A task that brings a pass on: what it is worth, and how often it can still be done. */
@component('warOrderTaskItemPrefab')
export class warOrderTaskItemPrefab extends PassTaskItem<{ isDescribed: boolean }> {
  protected show(task: TaskEntry): void {
    super.show(task);
    const { id, repeat_limit, reward } = task.line;
    const { _labActive, _labUnlock } = this.$ui;
    _labActive.$Label.string = `${reward[0]?.num ?? 0}`;
    _labUnlock.$i18nLabel.init('4_WARORDER21', [(repeat_limit || 1) - Invoke.taskData.getReceiveCount(id)]);
    this.showIcon(task.line);
  }

  protected showIcon(_line: TaskEntry['line']): void {
    const picture = `mainScene/img/warOrderPrefab/icon${warOrderHelper.getIndex() + 1}`;
    Invoke.Loader.loadSpriteFrame(picture, this.$ui._icon.$Sprite);
  }

  protected nameOf({ quest_name, quest_desc }: TaskEntry['line']): string {
    return this.other?.isDescribed ? (quest_desc ?? quest_name) : quest_name;
  }
}
