import '@/core/ConfigManager';
import { groupBy, maxBy, sumBy } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    combat_halo: HaloRow;
  }
}

export enum HaloType {
  /** So many units of one race. At position 0 the race with the most units counts, at 1 the one after it. */
  same = 1,
  /** So many different races. */
  different = 2,
}

export interface HaloRow {
  id: number;
  halo_type: HaloType;
  /** One pair: the position, and how many it takes. */
  pos_info: [pos: number, count: number][];
  /** A text key. */
  tips_desc: string;
  /** What it adds, in ten-thousandths. */
  hpMaxPer: number;
  atkPer: number;
}

/** Whether the races of a team bring it anything there. */
export const hasHalos = (scene: BATTLE_SCENE | undefined): boolean => scene !== BATTLE_SCENE.PVE_SOLO_FORT;

/** The halos that the races of a team bring it, one race for each unit. */
export function getHalosByRaceArr(raceIds: readonly number[]): number[] {
  const all = halos().flatMap(
    ({ halo_type, pos_info: [[pos] = [0]] }) => getHalosDesByRaceArr(raceIds, pos, halo_type)[0],
  );
  return [...new Set(all)];
}

/** The active halos of one position and kind, of which only the best counts, and the races that it is about. */
export function getHalosDesByRaceArr(
  raceIds: readonly number[],
  pos: number,
  type: HaloType,
): [haloIds: number[], raceIds: number[]] {
  const races = type === HaloType.same ? (sameRaces(raceIds)[pos] ?? []) : [...new Set(raceIds)];
  const reached = halos().filter(
    ({ halo_type, pos_info: [[at, count] = [-1, 0]] }) => halo_type === type && at === pos && count <= races.length,
  );
  const best = maxBy(reached, ({ pos_info }) => pos_info[0][1]);
  return [best ? [best.id] : [], races];
}

/** What halos add together, in ten-thousandths. */
export function getHalosAdd(haloIds: readonly number[]): { hpMaxPer: number; atkPer: number } {
  const active = halos().filter(({ id }) => haloIds.includes(id));
  return { hpMaxPer: sumBy(active, (halo) => halo.hpMaxPer), atkPer: sumBy(active, (halo) => halo.atkPer) };
}

function halos(): HaloRow[] {
  const rows: HaloRow[] = [];
  Invoke.Config.forEachTable('combat_halo', (row) => rows.push(row.getInfo()));
  return rows;
}

/** The units of each race, the race with the most of them first. */
const sameRaces = (raceIds: readonly number[]): number[][] =>
  Object.values(groupBy(raceIds, (race) => race)).sort((a, b) => b.length - a.length);
