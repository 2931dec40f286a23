/*
 * Turns the industry level and the robots' levels into attributes for all units. Both functions
 * read the player's current data and the config tables at each call, and are registered as
 * separate sources of `heroAttr`, so their results add up.
 */
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource } from '@/units/data/bonusSources';
import type { AttrMap } from '@/units/data/HeroRecord';

/** The level of the reinforcement base. */
export function getReinforceAttrAdded(): AttrMap {
  // The same field as in `reinforceHelper.getIndustryLevel`, not the `baseLevel` of the
  // cultivation data.
  const level = Invoke.userData.getUserInfo().reinforceData?.level ?? 0;
  const row = Invoke.Config.get('reinforce_lev') && Invoke.Config.getRow('reinforce_lev', { key: 'lev', value: level });
  return row ? toUnitAttr(row.getObj(['atk_per', 'hp_max_per', 'speed'])) : {};
}

/** The levels of the reinforcement robots. */
export function getReinforceHeroAttrAdded(): AttrMap {
  const sum: AttrMap = {};
  for (const { reinforceId, level } of Object.values(Invoke.bagData.getBagData().reinforceMap ?? {})) {
    const query = { key: 'id', value: reinforceId, key2: 'lev', value2: level, isAllowRowNull: true } as const;
    const row = Invoke.Config.getRow('reinforce_robot_lev', query);
    // Robots without a row for their level add nothing.
    mergeAttr(sum, row?.getValFromColName('value', true)?.[0] ?? {});
  }
  return toUnitAttr(sum);
}

bonusSource('heroAttr', getReinforceAttrAdded, 'all');
bonusSource('heroAttr', getReinforceHeroAttrAdded, 'all');
