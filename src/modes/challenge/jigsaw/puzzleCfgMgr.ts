import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    Puzzle: PuzzleRow;
  }
}

/** The mode adds the columns that it reads. */
export interface PuzzleRow {
  activity_id: number;
  rank_group: number;
}

/** What the tables of the jigsaw say. */
export class puzzleCfgMgr {
  /** The rankings of an activity's jigsaws, one for each. */
  static getRankGroups(activityId: number): number[] {
    return Invoke.Config.getRowInfos('Puzzle', 'activity_id', activityId).map(({ rank_group }) => rank_group);
  }
}
