import '@/core/ConfigManager';
import { partition, uniqBy } from 'es-toolkit';
import { Invoke, provide } from '@/core/services';
import type { ExSkillRow } from '@/hero/exSkillRow';
import '@/player/userData';

declare module '@/core/services' {
  interface Services {
    varkonExData: VarkonExData;
  }
}

/** The extra skills of the player, as `Invoke.varkonExData`. Level 0 is that of a skill yet to be learnt. */
export class VarkonExData {
  getLevel(exId: number): number {
    return Number(Invoke.userData.getUserInfo().exSkillData?.exMap?.[exId]?.level ?? 0);
  }

  /** One row for each skill; `learntFirst` is how line-ups offer them. */
  getVarkonExSkillList(learntFirst = false): ExSkillRow[] {
    const skills = uniqBy(Invoke.Config.getRowInfos('ex_skill'), ({ ex_id }) => ex_id);
    if (!learntFirst) return skills;
    return partition(skills, ({ ex_id }) => this.getLevel(ex_id) > 0).flat();
  }

  getExSkillCombat(exId: number): number {
    const level = this.getLevel(exId);
    if (!level) return 0;
    return Invoke.Config.getRowAttrByKey2('ex_skill', 'ex_id', exId, 'skill_lev', level, 'skill_score', true) ?? 0;
  }
}

provide('varkonExData', () => new VarkonExData());
