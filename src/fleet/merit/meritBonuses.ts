/*
 * Adds up the passive properties of the skills listed for the player's merit level and registers
 * the sum as a hero bonus. The registration happens on import, so the module must be loaded to
 * count.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';
import { getSkillPassiveProperty } from '@/units/data/heroSkills';

/** Its skills serve the carrier. */
const CAPTAIN_SLOT = 4;

/** The skills of the merit rank. */
export function getMeritoriousAttrAdded(): AttrMap {
  const level = Invoke.userData.getUserInfo().meritoriousData?.level;
  if (!level) return {};
  const { Config } = Invoke;
  const sum: AttrMap = {};
  for (const skill of Config.getRowAttr('meritorious_lev', 'lev', level, 'skill_id', true, true) || []) {
    const row = skill ? Config.getRow('meritorious_skill', { key: 'skill_id', value: skill }) : null;
    // An id without a row adds nothing. A skill counts from its unlock level on: with unlock_lev
    // 10 it is left out at 9 and included at 10.
    if (!row || row.getValFromColName('unlock_lev') > level || row.getValFromColName('skill_pos') === CAPTAIN_SLOT) {
      continue;
    }
    mergeAttr(sum, getSkillPassiveProperty(skill, 1));
  }
  return toUnitAttr(sum);
}

bonusSource('heroAttr', getMeritoriousAttrAdded, 'all');
