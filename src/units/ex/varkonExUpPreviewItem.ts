import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import { showExText } from './exNeeds';
import './varkonExData';

const [CURRENT, OTHER] = [hex('#2A2926'), hex('#B9DF1B')];

/** What an extra skill does at one of its levels. */
@component('varkonExUpPreviewItem')
export class varkonExUpPreviewItem extends DizaView<ExSkillRow> {
  protected show({ ex_id, skill_lev, skill_desc }: ExSkillRow): void {
    const { _img_current, _img_other, _txt_level, _txt_des } = this.$ui;
    const isCurrent = skill_lev === Invoke.varkonExData.getLevel(ex_id);
    _img_current.active = isCurrent;
    _img_other.active = !isCurrent;
    _txt_level.$Label.string = `${skill_lev}`;
    _txt_level.$Label.color = isCurrent ? CURRENT : OTHER;
    showExText(_txt_des, skill_desc, ex_id, skill_lev);
  }
}
