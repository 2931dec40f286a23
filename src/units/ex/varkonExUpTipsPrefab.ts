import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import { showExText } from './exNeeds';
import './varkonExSkillViewItem';

interface ExRise {
  ex_data: ExSkillRow;
  ex_level: number;
  new_ex_level: number;
}

/** Celebrates a new level of an extra skill. */
@component('varkonExUpTipsPrefab')
export class varkonExUpTipsPrefab extends ResultView<ExRise> {
  protected show({ ex_data, ex_level, new_ex_level }: ExRise): void {
    const { _skill, _old, _img_arrow, _new } = this.$ui;
    const wasLearnt = ex_level > 0;
    _skill.$varkonExSkillViewItem.setData(ex_data, -1);
    _old.active = _img_arrow.active = wasLearnt;
    if (wasLearnt) this.showLevel('Old', ex_data, ex_level);
    else _new.x = 0;
    this.showLevel('New', ex_data, new_ex_level);
  }

  private showLevel(which: 'Old' | 'New', { ex_id }: ExSkillRow, level: number): void {
    this.$ui[`_txt_level${which}`].$i18nLabel.init('6_exskill_10007', [level]);
    const text = Invoke.varkonExData.rowOf(ex_id, level)?.skill_desc ?? '';
    showExText(this.$ui[`_txt_des${which}`], text, ex_id, level);
  }
}
