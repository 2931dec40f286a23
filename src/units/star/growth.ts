import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';
import type { HeroStarRow } from '@/units/data/heroGrowth';
import '@/units/data/heroSkills';

declare module '@/core/tables' {
  interface Tables {
    /** How far levels go at a star. */
    hero_star_lv_limit: { star_id: number; lv_max: number };
  }
}

const GROWTH = { hp_max: 'hpGrow', atk: 'atkGrow', def: 'defGrow', speed: 'speedGrow' } as const;

const starRow = (bid: number, star: number): HeroStarRow | undefined =>
  Invoke.Config.getRow('hero_star', {
    key: 'bid',
    value: bid,
    key2: 'star',
    value2: star,
    isAllowRowNull: true,
  })?.getInfo();

/** By how many hundredths the attributes grow faster with the next star. */
export function fasterGrowth(id: number, star: number): AttrMap {
  const [now, next] = [starRow(id, star), starRow(id, star + 1)];
  const gains = Object.entries(GROWTH).flatMap(([attr, column]) => {
    const [before, after] = [now?.[column] ?? 0, next?.[column] ?? 0];
    return before && after ? [[attr, Math.round(100 * (after / before - 1))]] : [];
  });
  return Object.fromEntries(gains);
}

/** The new highest level, if the next star brings one. */
export function higherLevel(star: number): number | null {
  const limitAt = (wanted: number): number =>
    Invoke.Config.getRow('hero_star_lv_limit', {
      key: 'star_id',
      value: wanted,
      isAllowRowNull: true,
    })?.getValFromColName('lv_max') ?? 0;
  const next = limitAt(star + 1);
  return next > limitAt(star) ? next : null;
}

/** The skill that the next star improves, and the level of the unit at which that shows. */
export function improvedSkill(id: number, star: number): { skillId: number; hero_level: number } | null {
  const hero_level = Math.max(1, ...(publicValue('hero_skill_unlock', true) ?? []));
  const now = Invoke.Card.GetHeroAllSkillInfo(id, star, hero_level);
  const next = Invoke.Card.GetHeroAllSkillInfo(id, star + 1, hero_level);
  const improved = next.find(({ lev }, i) => lev > (now[i]?.lev ?? 0));
  return improved ? { skillId: improved.skill_id, hero_level } : null;
}
