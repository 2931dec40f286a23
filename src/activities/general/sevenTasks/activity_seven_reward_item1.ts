import { component, hex } from '@/engine';
import type { TaskRecord } from '@/tasks/taskData';
import { activity_seven_reward_item } from './activity_seven_reward_item';

/** A task in the other look, which counts in colour instead of describing the task. */
@component('activity_seven_reward_item1')
export class activity_seven_reward_item1 extends activity_seven_reward_item {
  protected showDone({ progress, totalProgress }: TaskRecord): void {
    const { _num, _allNum } = this.$ui;
    _num.$Label.string = `${Math.min(progress, totalProgress)}`;
    _num.$Label.color = hex(progress < totalProgress ? '#F7452E' : '#272D45');
    _allNum.$Label.string = `/${totalProgress}`;
  }
}
