import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/ex/varkonExData';
import './battleCfgCarrierExSkillItem';
import { exSkillSlots } from './SkillSlots';
import { SkillSlotsPanel } from './SkillSlotsPanel';

/** The extra skills that the current queue takes into battle. */
@component('battleCfgCarrierExSkill')
export class battleCfgCarrierExSkill extends SkillSlotsPanel<number> {
  protected readonly slots = exSkillSlots;
  protected readonly pictures = '_imgExView';

  protected skills(): readonly object[] {
    return Invoke.varkonExData.getVarkonExSkillList(true);
  }

  protected lookOf(exId: number) {
    const row = Invoke.Config.getRowInfo('ex_skill', 'ex_id', exId);
    return row && { name: row.skill_name, picture: `$bundleRes/public/userImageBust/${row.ex_avatar}` };
  }
}
