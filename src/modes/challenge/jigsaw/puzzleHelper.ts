import { clamp } from 'es-toolkit';
import { Invoke } from '@/core/services';
import type { Node, Vec2 } from '@/engine';
import { bandsOf, rankBands } from '@/rankings/rankBands';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';
import { claim } from '@/timed/claim';
import { type CentreLimit, debrisOf, puzzleCfgMgr } from './puzzleCfgMgr';

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.puzzle]: { state: PuzzleState };
  }
}

export interface PuzzleState {
  taskMap: Record<string, { progress: number; isReceive: boolean }>;
  /** Today's attempts, and the best times in milliseconds, by the pictures' groups. */
  timesMap: Record<string, number>;
  bestMap: Record<string, number>;
  /** Time tasks whose rewards were claimed. */
  receiveArr: number[];
}

/** A piece that lies on the board, and the cell under it. */
export interface PlacedDebris {
  debrisId: number;
  group: number;
  curLine: number;
  curList: number;
  node: Node;
  /** It lies where it belongs, and stays there. */
  isRight: boolean;
}

/** All times in milliseconds. */
export interface PuzzleResult {
  curTime: number;
  /** Anybody's; unknown if the answer was lost. */
  bestTime?: number;
  userBestTime?: number;
  rank?: number;
}

const MODE = { start: 1, end: 2, receive: 3 } as const;

type Failed = () => void;

/** The pieces on the board of the running jigsaw, and what the server keeps of the player's jigsaws. */
export class puzzleHelper {
  private static readonly placed = new Map<number, PlacedDebris>();

  // ---- The board

  static clearDebris(): void {
    puzzleHelper.placed.clear();
  }

  static addDebris(debrisId: number, group: number, curLine: number, curList: number, node: Node): void {
    puzzleHelper.placed.set(debrisId, { debrisId, group, curLine, curList, node, isRight: false });
  }

  static getDebris(id: number): PlacedDebris | undefined {
    return puzzleHelper.placed.get(id);
  }

  static delDebris(id: number): void {
    puzzleHelper.placed.delete(id);
  }

  /** Pieces that lie wrong, and beneath one of the group. */
  static getCoveredDebris(group: ReadonlySet<number>): number[] {
    const pieces = [...puzzleHelper.placed.values()];
    const over = pieces.filter(({ debrisId }) => group.has(debrisId));
    const isCovered = ({ curLine, curList }: PlacedDebris): boolean =>
      over.some((piece) => piece.curLine === curLine && piece.curList === curList);
    const wrong = pieces.filter((piece) => !piece.isRight && !group.has(piece.debrisId));
    return wrong.filter(isCovered).map(({ debrisId }) => debrisId);
  }

  /** Records a piece on another cell, and the others that move with it. */
  static moveDebris(id: number, line: number, list: number, group: ReadonlySet<number>): void {
    const own = debrisOf(id);
    for (const member of group) {
      const piece = puzzleHelper.placed.get(member);
      const at = debrisOf(member);
      if (piece) Object.assign(piece, { curLine: line + at.line - own.line, curList: list + at.list - own.list });
    }
  }

  /** The piece, and all that are joined to it when it lies on this cell. */
  static getConnectDebrisMap(id: number, line: number, list: number): Set<number> {
    const own = debrisOf(id);
    const fitting = [...puzzleHelper.placed.values()].filter(({ debrisId, curLine, curList }) => {
      const at = debrisOf(debrisId);
      return curLine - at.line === line - own.line && curList - at.list === list - own.list;
    });
    const ids = fitting.map(({ debrisId }) => debrisId);
    const joined = new Set([id]);
    for (const member of joined) for (const next of puzzleCfgMgr.getConnectDebrisList(member, ids)) joined.add(next);
    return joined;
  }

  /** Where the centre of a piece may go so that all that move with it stay on the board. */
  static getConnectDebrisPosLimit(id: number, group: ReadonlySet<number>): CentreLimit {
    const limit = puzzleCfgMgr.getDestPosLimit(debrisOf(id).group);
    const own = puzzleCfgMgr.getDebrisDestPos(id);
    const places = [...group, id].map((member) => puzzleCfgMgr.getDebrisDestPos(member));
    const [across, up] = [places.map(({ x }) => x - own.x), places.map(({ y }) => y - own.y)];
    return {
      minX: limit.minX - Math.min(...across),
      maxX: limit.maxX - Math.max(...across),
      minY: limit.minY - Math.min(...up),
      maxY: limit.maxY - Math.max(...up),
    };
  }

  /** A single piece may leave the board. */
  static posLimit({ x, y }: Vec2, { minX, maxX, minY, maxY }: CentreLimit, single: boolean): Vec2 {
    return single ? { x, y } : { x: clamp(x, minX, maxX), y: clamp(y, minY, maxY) };
  }

  static checkDebrisDestPos(id: number): void {
    const piece = puzzleHelper.placed.get(id);
    const { line, list } = debrisOf(id);
    if (piece) piece.isRight = piece.curLine === line && piece.curList === list;
  }

  static isEnableMove(id: number): boolean {
    return puzzleHelper.placed.get(id)?.isRight === false;
  }

  static checkComplete(group: number): boolean {
    const ids = puzzleCfgMgr.getDebrisIdsByGroup(group);
    return ids.length > 0 && ids.every((id) => puzzleHelper.placed.get(id)?.isRight);
  }

  // ---- The player

  static getState(activityId: number): Partial<PuzzleState> {
    return ActivityHelper.getActivityData(ActivityType.puzzle, activityId) ?? {};
  }

  static getGroupsByActivityId(activityId: number): number[] {
    return puzzleCfgMgr.getGroups(ActivityHelper.getActivitySum(activityId) ?? 0);
  }

  static getTaskGroupsByActivityId(activityId: number): number[] {
    return puzzleCfgMgr.getTaskGroups(ActivityHelper.getActivitySum(activityId) ?? 0);
  }

  static getLeaveTimes(activityId: number, puzzleIndex: number): number {
    const group = puzzleHelper.getGroupsByActivityId(activityId)[puzzleIndex];
    if (group === undefined) return 0;
    return Math.max(
      0,
      puzzleCfgMgr.getPuzzleDayTimes(group) - (puzzleHelper.getState(activityId).timesMap?.[group] ?? 0),
    );
  }

  static isEnableReceiveTask(activityId: number, taskId: number): boolean {
    const task = Invoke.Config.getRowInfo('PuzzleTask', 'id', taskId);
    if (!task || puzzleHelper.isReceiveTask(activityId, taskId)) return false;
    const index = puzzleHelper.getTaskGroupsByActivityId(activityId).indexOf(task.group);
    const group = puzzleHelper.getGroupsByActivityId(activityId)[index];
    const best = group === undefined ? undefined : puzzleHelper.getState(activityId).bestMap?.[group];
    return Boolean(best) && best! <= task.value * 1000;
  }

  static isReceiveTask(activityId: number, taskId: number): boolean {
    return puzzleHelper.getState(activityId).receiveArr?.includes(taskId) ?? false;
  }

  static sendStartPuzzle(activityId: number, group: number, started: () => void, failed: Failed): void {
    sendMsg(ActivityType.puzzle, { activityId, mode: MODE.start, group }, started, failed);
  }

  static sendEndPuzzle(
    activityId: number,
    group: number,
    time: number,
    ended: (reply: { result: PuzzleResult }) => void,
    failed: Failed,
  ): void {
    sendMsg<PuzzleResult>(ActivityType.puzzle, { activityId, mode: MODE.end, group, time }, ended, failed);
  }

  /** Shows what it brings. */
  static receiveTask(activityId: number, taskId: number, received?: () => void): void {
    claim(activityId, { mode: MODE.receive, taskId }, received);
  }
}

/** The rankings of the pictures, in their order. */
for (const [place, ranking] of ['puzzle_530', 'puzzle_531', 'puzzle_532'].entries()) {
  rankBands[ranking] = () => {
    const [activity] = ActivityHelper.getActivitysInfoByType(ActivityType.puzzle);
    const groups = puzzleCfgMgr.getRankGroups(activity?.dataList.sum ?? 0);
    return place in groups ? bandsOf('PuzzleRank', 'reward', 'group', groups[place]) : [];
  };
}
