/*
 * Fills the explanation of a tapped merit skill: its icon, its own text and, if one follows, the
 * next skill with the level it needs.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { SkillDetails } from '@/units/SkillDetails';
import { meritoriousHelper } from '../meritoriousHelper';
import type { MeritSkill } from './meritoriousEffectPrefab';

/** Explains a merit skill, and what follows it. */
@component('meritoriousSkillDetailsPrefab')
export class meritoriousSkillDetailsPrefab extends SkillDetails<MeritSkill> {
  protected show(skill: MeritSkill): void {
    const { $meritoriousEffectPrefab } = this.$ui._meritoriousEffectPrefab;
    // A copy, so the caller's skill stays unchanged. Marked active it shows no lock, and isHideLev
    // both hides the level and makes further taps do nothing.
    $meritoriousEffectPrefab.setData({ ...skill, isActive: true, isHideLev: true });
    const next = skill.next_skill ? Invoke.Config.getRowInfo('meritorious_skill', 'skill_id', skill.next_skill) : null;
    const { level = 0 } = meritoriousHelper.getSerData();
    this.explain(skill, next && { desc: next.desc, of: next.name, level, needed: next.unlock_lev });
  }
}
