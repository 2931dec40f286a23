import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    Puzzle: PuzzleRow;
    PuzzleDebris: DebrisRow;
    PuzzleTask: PuzzleTaskRow;
  }
}

export interface PuzzleRow {
  /** The `sum` of the activity that has it. */
  activity_id: number;
  debris_group: number;
  rank_group: number;
  task_group: number;
  /** Of one piece. */
  wide: number;
  high: number;
  /** Lines from the top, and columns from the left. */
  lattice_num: readonly [lines: number, lists: number];
  /** Attempts a day. */
  num: number;
}

export interface DebrisRow {
  id: number;
  group: number;
  line: number;
  list: number;
}

export interface PuzzleTaskRow {
  id: number;
  group: number;
  /** 0 for a time in seconds; the others count something. */
  quest_type: number;
  value: number;
  desc: string;
  reward: readonly ItemAmount[];
}

export interface Cell {
  group: number;
  line: number;
  list: number;
  x: number;
  y: number;
}

export interface CentreLimit {
  minX: number;
  maxX: number;
  minY: number;
  maxY: number;
}

/**
 * What the tables say of jigsaws. Each picture is cut into pieces of one size; the board counts from its middle, and
 * pieces by their centres.
 */
export class puzzleCfgMgr {
  static getGroups(activityId: number): number[] {
    return puzzlesOf(activityId).map(({ debris_group }) => debris_group);
  }

  /** The rankings of an activity's jigsaws, one for each. */
  static getRankGroups(activityId: number): number[] {
    return puzzlesOf(activityId).map(({ rank_group }) => rank_group);
  }

  static getTaskGroups(activityId: number): number[] {
    return puzzlesOf(activityId).map(({ task_group }) => task_group);
  }

  static getDebrisRowsByGroup(group: number): readonly DebrisRow[] {
    return Invoke.Config.getRowInfos('PuzzleDebris', 'group', group);
  }

  static getDebrisIdsByGroup(group: number): number[] {
    return puzzleCfgMgr.getDebrisRowsByGroup(group).map(({ id }) => id);
  }

  static getDebrisRow(group: number, line: number, list: number): DebrisRow | undefined {
    return puzzleCfgMgr.getDebrisRowsByGroup(group).find((row) => row.line === line && row.list === list);
  }

  /** Those of the pieces that lie beside this one in the picture. */
  static getConnectDebrisList(id: number, ids: readonly number[]): number[] {
    const own = debrisOf(id);
    return ids.filter((other) => {
      const { line, list } = debrisOf(other);
      return Math.abs(line - own.line) + Math.abs(list - own.list) === 1;
    });
  }

  static getDebrisSize(group: number): { width: number; height: number } {
    const { wide, high } = puzzleOf(group);
    return { width: wide, height: high };
  }

  static get_lattice_num(group: number): readonly [lines: number, lists: number] {
    return puzzleOf(group).lattice_num;
  }

  static getPuzzleSize(group: number): { width: number; height: number } {
    const { wide, high, lattice_num } = puzzleOf(group);
    return { width: wide * lattice_num[1], height: high * lattice_num[0] };
  }

  static getPuzzleDayTimes(group: number): number {
    return puzzleOf(group).num;
  }

  static getPuzzleDestPos(group: number, line: number, list: number): { x: number; y: number } {
    const { minX, maxY } = puzzleCfgMgr.getDestPosLimit(group);
    const { width, height } = puzzleCfgMgr.getDebrisSize(group);
    return { x: minX + (list - 1) * width, y: maxY - (line - 1) * height };
  }

  /** Every cell, line by line. */
  static getPuzzleDestPosArr(group: number): Cell[] {
    const [lines, lists] = puzzleCfgMgr.get_lattice_num(group);
    return Array.from({ length: lines * lists }, (_, i) => {
      const [line, list] = [Math.floor(i / lists) + 1, (i % lists) + 1];
      return { group, line, list, ...puzzleCfgMgr.getPuzzleDestPos(group, line, list) };
    });
  }

  /** The cell under a point of the board; edges belong to the earlier one. */
  static getPuzzleDestPosBypXY(group: number, x: number, y: number): Cell | undefined {
    const { width, height } = puzzleCfgMgr.getDebrisSize(group);
    return puzzleCfgMgr
      .getPuzzleDestPosArr(group)
      .find((cell) => Math.abs(cell.x - x) <= width / 2 && Math.abs(cell.y - y) <= height / 2);
  }

  static getDestPosLimit(group: number): CentreLimit {
    const board = puzzleCfgMgr.getPuzzleSize(group);
    const piece = puzzleCfgMgr.getDebrisSize(group);
    const [x, y] = [(board.width - piece.width) / 2, (board.height - piece.height) / 2];
    return { minX: -x, maxX: x, minY: -y, maxY: y };
  }

  /** Where a piece belongs. */
  static getDebrisDestPos(id: number): { x: number; y: number } {
    const { group, line, list } = debrisOf(id);
    return puzzleCfgMgr.getPuzzleDestPos(group, line, list);
  }
}

const puzzlesOf = (activityId: number): readonly PuzzleRow[] =>
  Invoke.Config.getRowInfos('Puzzle', 'activity_id', activityId);

const NONE: PuzzleRow = {
  activity_id: 0,
  debris_group: 0,
  rank_group: 0,
  task_group: 0,
  wide: 0,
  high: 0,
  lattice_num: [0, 0],
  num: 0,
};
const puzzleOf = (group: number): PuzzleRow => Invoke.Config.getRowInfo('Puzzle', 'debris_group', group) ?? NONE;

export const debrisOf = (id: number): DebrisRow =>
  Invoke.Config.getRowInfo('PuzzleDebris', 'id', id) ?? { id, group: 0, line: 0, list: 0 };
