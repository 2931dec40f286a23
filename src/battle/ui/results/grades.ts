import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import './annihilation';

declare module '@/core/tables' {
  interface Tables {
    abyssBattleScore: ScoreRow;
    thunderSpaceScore: ScoreRow;
  }
}

/** The most rounds for a grade, the easiest grade first. */
interface ScoreRow {
  rounds: number;
  score: number;
}

type ScoreTable = 'abyssBattleScore' | 'thunderSpaceScore';

const TABLES: { [scene in BATTLE_SCENE]?: ScoreTable } = {
  [BATTLE_SCENE.PVE_ABYSS]: 'abyssBattleScore',
  [BATTLE_SCENE.PVE_THUNDERSPACE]: 'thunderSpaceScore',
};

/** By their number, from 1. Annihilation battles count the other way round, see `scoreName`. */
export const GRADES = ['B', 'B', 'A', 'S', 'SS', 'SSS'];

export function gradeOf(table: ScoreTable, rounds: number): number {
  return Invoke.Config.getRowInfos(table).findLast((row) => row.rounds >= rounds)?.score ?? 1;
}

/** The grade that a battle brings if it ends with that round; nothing for rounds that the mode doesn't grade. */
export function gradeAfter(round: number, scene?: BATTLE_SCENE): string | undefined {
  const table = scene && TABLES[scene];
  if (table) return GRADES[gradeOf(table, round)];
  const rows = Invoke.Config.getRowInfos('fb_madestroy_score');
  return rows.find(({ win_round: [first, end] }) => first <= round && round < end)?.score_desc;
}
