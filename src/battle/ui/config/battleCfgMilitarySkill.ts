import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { academySkillId } from '@/fleet/academy/academySkills';
import { militaryCollegeHelper } from '@/fleet/academy/militaryCollegeHelper';
import type { McSkillSlot } from '@/formation/EmbattleQueueData';
import './battleCfgMilitarySkillItem';
import { academySlots } from './SkillSlots';
import { SkillSlotsPanel } from './SkillSlotsPanel';

/** The academy's skills that the current queue takes into battle. */
@component('battleCfgMilitarySkill')
export class battleCfgMilitarySkill extends SkillSlotsPanel<McSkillSlot> {
  protected readonly slots = academySlots;
  protected readonly row = 'battleCfgMilitarySkillItem';
  protected readonly pictures = '_imgMcView';

  protected skills(): readonly object[] {
    return militaryCollegeHelper.getDataByMilitarySKill3Type();
  }

  /** The instructor may have taught something else since, or nothing any more. */
  protected lookOf({ type, positionLevel }: McSkillSlot) {
    const id = academySkillId(type, positionLevel);
    const row = id ? Invoke.Config.getRowInfo('militaryCollegeSkill', 'id', id, true) : null;
    if (!row) return null;
    const { name, icon, skill_lev: level } = row;
    return { name, level, picture: `mainScene/img/militaryCollege/instructorSkill/${icon}` };
  }
}
