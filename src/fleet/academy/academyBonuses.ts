import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import { academy, type MilitaryCollegeRecord } from './academyRecord';

declare module './academySkills' {
  interface AcademySkillRow {
    /** 1 for skills that add to all units. */
    type: number;
    attribute: readonly AttrMap[];
  }
}

const COLLEGE = 248;
const ADDS_TO_UNITS = 1;

/** Which attributes count. */
enum Only {
  rates = 1,
  amounts = 2,
}

/** What the skills of the academy add that stands in the column. */
export function calcMilitaryCollegeAdded(
  college: MilitaryCollegeRecord,
  column: 'attribute' | '' = '',
  only?: Only,
): AttrMap {
  const sum: AttrMap = {};
  const learnt = Object.values(college.instructorMap ?? {}).flatMap(({ skillMap = {} }) => Object.values(skillMap));
  for (const { skill } of learnt) {
    const row = Invoke.Config.getRow('militaryCollegeSkill', { key: 'id', value: skill });
    // The log has told of a missing row; the other skills count all the same.
    if (row?.getValFromColName('type') !== ADDS_TO_UNITS || !column) continue;
    for (const bonus of row.getValFromColName(column, true) || []) {
      for (const key in bonus) {
        const kind = key.includes('_per') ? Only.rates : Only.amounts;
        if (!only || only === kind) mergeAttr(sum, { [key]: bonus[key] });
      }
    }
  }
  return toUnitAttr(sum);
}

/** The skill that a unit has inherited. */
export function getMilitaryCollegeInheritAdded({ inheritSkillId }: HeroRecord): AttrMap {
  if (!inheritSkillId || !UnlockManager.getInstance().isUnlockByCfgId(COLLEGE)) return {};
  const query = { key: 'skillid', value: inheritSkillId, isAllowRowNull: true } as const;
  return toUnitAttr(Invoke.Config.getRow('militaryCollegeInherit', query)?.getValFromColName('attribute', true) || {});
}

bonusSource('heroAttr', getMilitaryCollegeInheritAdded);
bonusSource('heroAttr', () => calcMilitaryCollegeAdded(academy(), 'attribute'), 'all');
