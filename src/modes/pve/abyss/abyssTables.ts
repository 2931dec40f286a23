import '@/units/data/monsterRow';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    abyssBattleFloor: AbyssFloor;
    abyssBattleTheme: AbyssTheme & { id: number };
    abyssBattleReward: { rewardid: number; reward: readonly ItemAmount[]; weight: number };
    abyssBattleConfig: { id: string; value: readonly number[] };
  }
}

declare module '@/units/data/monsterRow' {
  interface MonsterRow {
    /** What players are told of its skills. */
    skill_show: readonly number[];
  }
}

/** What a team can fight. */
interface AbyssFloor {
  /** From 1. */
  difficulty: number;
  mon_group: readonly number[];
  name: string;
  /** The power that a team should have. */
  fighting: number;
  teamNum: number;
  recom_hero: readonly (number | '')[];
  recom_formation: readonly number[];
  des: string;
  skill: readonly number[];
  /** The monsters in the order in which they fight; the last one is the boss of the floor. */
  boss_icon: readonly number[];
  camp_icon: number;
  /** What each grade, from 1 for "B", brings: a group of `abyssBattleReward`. */
  challenge_reward: readonly (readonly [grade: number, group: number])[];
  /** The race that has the better of it. */
  weakness_icon: number;
}

export interface AbyssFloorEntry extends AbyssFloor {
  /** The one that is shown first. */
  select: boolean;
}

/** What makes a team stronger, or its rewards better. */
export interface AbyssTheme {
  /** So many members of the viewer's guild. */
  condition1: number;
  reward1: readonly ItemAmount[];
  /** So many units of a job. */
  condition2: readonly [job: number, needed: number];
  /** Attributes with what is added to them. */
  reward2: readonly Readonly<Record<string, number>>[];
  /** So many units of a race. */
  condition3: readonly [race: number, needed: number];
  reward3: readonly ItemAmount[];
}

/** What a group of rewards offers, each with its chance. */
export const prizesOf = (group: number): { reward: ItemAmount; weight: number }[] =>
  Invoke.Config.getRowInfos('abyssBattleReward')
    .filter(({ rewardid }) => rewardid === group)
    .map(({ reward, weight }) => ({ reward: reward[0], weight }));
