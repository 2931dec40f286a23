import { Invoke } from '@/core/services';
import '@/units/data/CardManager';
import { simulateHelper } from './simulateHelper';

/** The units picked from each group. */
export type Picks = readonly (readonly number[])[];

const ELITE_RACES = [4, 5];
const MOST_OF_GROUP = 3;

const isElite = (id: number): boolean => ELITE_RACES.includes(Invoke.Card.GetRaceById(id));

/** Whether a run may begin with another unit of a group; each group has to give one. */
export function canPick(picks: Picks, group: number, id: number): boolean {
  const { start_hero_num, start_hero_elite_num } = simulateHelper.getConfigData();
  const all = picks.flat();
  const own = picks[group]?.length ?? 0;
  const used = picks.filter((list) => list.length > 0).length;
  if (all.length >= start_hero_num || own >= MOST_OF_GROUP) return false;
  if (all.length === start_hero_num - 1 && own > 0 && used === 2) return false;
  return !isElite(id) || all.filter(isElite).length < start_hero_elite_num;
}
