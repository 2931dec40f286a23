import { orderBy } from 'es-toolkit';
import type { Written } from '@/core/written';
import type { LadderEntry, MatchedUser } from './pvpQualifyingHelper';

/** A place of the ladder, as the list shows it. */
export interface QualifyingLadderRow {
  /** The ladder is the player's own. */
  isCurGroup: boolean;
  userId: number;
  nickname: Written;
  flag: string;
  level: number;
  gameId: number;
  bRobot: boolean;
  rank: number;
  combat: number;
  /** Who can be challenged. */
  match?: MatchedUser;
}

type Self = Omit<QualifyingLadderRow, 'isCurGroup' | 'bRobot'>;

/**
 * The ladder of a group, from the last place up. In the player's own one the matched opponents and the player stand as
 * they are known best; `self` is null in the others.
 */
export function ladderRows(
  entries: readonly LadderEntry[],
  matched: readonly MatchedUser[],
  self: Self | null,
): QualifyingLadderRow[] {
  const isCurGroup = self !== null;
  const isMatched = (userId: number): boolean => matched.some((user) => user.userId === userId);
  const others = entries
    .filter(({ userId }) => !isMatched(userId))
    .map(({ integral2, bRobot = false, ...entry }) => ({ ...entry, isCurGroup, bRobot, combat: integral2 }));
  const opponents = matched.map((match) => ({ ...match, isCurGroup, bRobot: Boolean(match.robotId1), match }));
  const rows = [...others, ...opponents].filter(({ userId, rank }) => userId !== self?.userId && rank !== self?.rank);
  return orderBy(self ? [...rows, { ...self, isCurGroup, bRobot: false }] : rows, ['rank'], ['desc']);
}

/** Where the player looks first: at an opponent further down, else at himself. */
export function firstInSight(rows: readonly QualifyingLadderRow[], userId: number): number {
  const own = rows.findIndex((row) => row.userId === userId);
  const ownRank = rows[own]?.rank;
  const opponent = ownRank ? rows.findIndex(({ match, rank }) => match && rank >= ownRank) : -1;
  return Math.max(0, opponent >= 0 ? opponent : own);
}
