import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { levelOf, stepOf } from '@/units/data/heroGrowth';

/** What a unit needs before its next level: a breakthrough, a star, or a higher sync level of the player. */
export type WayOn = 'step' | 'star' | 'sync';

const capsOf = (unit: HeroRecord): ReturnType<typeof Invoke.Card.GetHeroLevMaxByStepAdStar> =>
  Invoke.Card.GetHeroLevMaxByStepAdStar(stepOf(unit), unit.star);

/** How far the unit can rise as it is. In a slot it rises with the shared level, whatever its own star and step. */
export const levelCap = (unit: HeroRecord): number =>
  unit.syncLevel ? Invoke.syncData.getSyncUpgradeMax() : Math.min(...capsOf(unit));

/** What keeps the unit from its next level; "top" if it has its last one, nothing if it can rise by itself. */
export function obstacleOf(unit: HeroRecord): WayOn | 'top' | null {
  const [level, cap] = [levelOf(unit), levelCap(unit)];
  if (unit.syncLevel) return level < cap ? 'sync' : 'top';
  if (level >= Invoke.Card.GetHeroMaxLv(unit.id)) return 'top';
  const [, star, sync] = capsOf(unit);
  if (level < cap) return null;
  if (cap === sync) return 'sync';
  return cap === star ? 'star' : 'step';
}

/** What comes first of that which lets the unit rise further. */
export function wayOn(unit: HeroRecord): WayOn {
  const level = levelOf(unit);
  const [, star, sync] = capsOf(unit);
  if (level >= sync && sync < star) return 'sync';
  return level < star ? 'step' : 'star';
}
