import { groupBy, sortBy, sumBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { netHeroHelper } from '@/units/data/netHeroHelper';
import type { PlacedHero } from './WorkshopRecord';

/*
 * By how much facilities speed production up. Ratios are whole numbers, 10000 stands for 100%.
 */

/** A unit in a slot, or with `pos` 0 one that could be put there. */
export interface HeroAddSpeedInfo {
  pos: number;
  heroId: number;
  /** The highest star that it ever had. */
  heroStar: number;
  addSpeedRatio: number;
  /** Units that the facility features add something more. */
  isUP: boolean;
  addSpeedRatioUP: number;
}

/** How far a group of tasks is; ids and levels are 0 before the first task and after the last one. */
export interface TaskAddSpeedInfo {
  taskGroup: string;
  lastTaskId: number;
  lastTaskLevel: number;
  addSpeedRatio: number;
  nextTaskId: number;
  nextTaskLevel: number;
}

export interface FacilityAddSpeedInfo {
  facilitiesId: number;
  isUnlock: boolean;
  addSpeedItemId: number;
  /** What its units can add together. */
  heroAddSpeedRatioMax: number;
  /** Only shown. */
  addSpeedRatioMax: number;
  heroAddSpeedList: HeroAddSpeedInfo[];
  taskAddSpeedList: TaskAddSpeedInfo[];
}

/** A value of the space station's settings. */
export const stationSetting = (name: string, index = 0): number =>
  Invoke.Config.getRowAttr('space_station_config', 'name', name, 'value')?.[index] ?? 0;

/** What the facility features: the unit and what it adds, if there is any. */
export function featuredHero(facilitiesId: number): { heroId: number; ratio: number } | null {
  const [heroId, ratio = 0] = masterOf(facilitiesId);
  return heroId ? { heroId, ratio } : null;
}

const masterOf = (facilitiesId: number): readonly number[] =>
  Invoke.Config.getRowAttr('hangup_sys', 'id', facilitiesId, 'master') ?? [];

function featuredRatio(facilitiesId: number, heroId: number): number {
  const master = masterOf(facilitiesId);
  for (let i = 0; i < master.length; i += 2) if (master[i] === heroId) return master[i + 1] ?? 0;
  return 0;
}

export function heroAddSpeed(facilitiesId: number, heroId: number, pos: number): HeroAddSpeedInfo {
  const heroStar = netHeroHelper.getHeroTopStar(heroId);
  const addSpeedRatioUP = featuredRatio(facilitiesId, heroId);
  return {
    pos,
    heroId,
    heroStar,
    addSpeedRatio: Invoke.Config.getRowAttr('star_addition', 'star', heroStar, 'addition', true) ?? 0,
    isUP: addSpeedRatioUP !== 0,
    addSpeedRatioUP,
  };
}

/** The facility's groups of tasks; `reached` has the last task reached of each. */
export function taskAddSpeeds(facilitiesId: number, reached: readonly number[]): TaskAddSpeedInfo[] {
  const groups = groupBy(Invoke.Config.getRowInfos('sys_quest', 'type', facilitiesId), ({ quest_bid }) => quest_bid);
  return Object.entries(groups).map(([taskGroup, rows]) => {
    const tasks = sortBy(rows, ['lev']);
    const at = tasks.findIndex(({ id }) => reached.includes(id));
    const [last, next] = [tasks[at], tasks[at + 1]];
    return {
      taskGroup,
      lastTaskId: last?.id ?? 0,
      lastTaskLevel: last?.lev ?? 0,
      addSpeedRatio: last?.hook_ratio ?? 0,
      nextTaskId: next?.id ?? 0,
      nextTaskLevel: next?.lev ?? 0,
    };
  });
}

/** All facilities at a workshop level; null without their table. Locked ones add nothing. */
export function facilityAddSpeeds(
  level: number,
  heroesOf: (facilitiesId: number) => readonly PlacedHero[],
  tasksOf: (facilitiesId: number) => readonly number[],
): FacilityAddSpeedInfo[] | null {
  if (!Invoke.Config.get('hangup_sys')) return null;
  const heroAddSpeedRatioMax = stationSetting('build_hero_max_ratio');
  return Invoke.Config.getRowInfos('hangup_sys').map(({ id, unlock, hook_item }) => {
    const isUnlock = level >= unlock;
    return {
      facilitiesId: id,
      isUnlock,
      addSpeedItemId: hook_item,
      heroAddSpeedRatioMax,
      addSpeedRatioMax: stationSetting('sys_max_addition', id - 1),
      heroAddSpeedList: isUnlock ? heroesOf(id).map((hero) => heroAddSpeed(id, hero.id, hero.pos)) : [],
      taskAddSpeedList: isUnlock ? taskAddSpeeds(id, tasksOf(id)) : [],
    };
  });
}

export const ratioOf = ({ addSpeedRatio, addSpeedRatioUP }: HeroAddSpeedInfo): number =>
  addSpeedRatio + addSpeedRatioUP;

export const sumHeroes = (heroes: readonly HeroAddSpeedInfo[]): number => sumBy(heroes, ratioOf);
export const sumTasks = (tasks: readonly TaskAddSpeedInfo[]): number => sumBy(tasks, (task) => task.addSpeedRatio);

/** What the facility's units add together. */
export const heroRatio = ({ heroAddSpeedRatioMax, heroAddSpeedList }: FacilityAddSpeedInfo): number =>
  Math.min(heroAddSpeedRatioMax, sumHeroes(heroAddSpeedList));
