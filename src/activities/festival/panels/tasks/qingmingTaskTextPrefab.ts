import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { PointTask } from './qingmingHelper';

/** A task of a festival: how often it comes, how far the player is, and the points that it brings. */
@component('qingmingTaskTextPrefab')
export class qingmingTaskTextPrefab extends DizaView<PointTask> {
  protected show({ text, num, quest_num, point, cycle_type }: PointTask): void {
    const { _title, _desc, _score, _done } = this.$ui;
    _title.$i18nLabel.init(cycle_type === 1 ? '7_activity128' : '7_activity127');
    _desc.$i18nLabel.init(text, [num, quest_num]);
    _score.$i18nLabel.init('7_activity63', [point]);
    _done.active = num >= quest_num;
    _score.active = !_done.active;
  }
}
