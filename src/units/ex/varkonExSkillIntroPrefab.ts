import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import { showExText } from './exNeeds';
import './varkonExSkillViewItem';

/** Explains an extra skill. */
@component('varkonExSkillIntroPrefab')
export class varkonExSkillIntroPrefab extends DizaView<ExSkillRow> {
  protected show(row: ExSkillRow): void {
    const { _skill, _txt_name, _txt_des } = this.$ui;
    const level = Invoke.varkonExData.getLevel(row.ex_id);
    _skill.$varkonExSkillViewItem.setData(row, -1);
    _txt_name.$i18nLabel.init(row.skill_name);
    showExText(_txt_des, Invoke.varkonExData.rowOf(row.ex_id, level || 1)?.skill_label ?? '', row.ex_id, level);
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
