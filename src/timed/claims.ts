import { sortBy } from 'es-toolkit';
import type { Claim } from '@/bag/ClaimRow';

/** How far the player is with the tasks of an activity, and whether their rewards were claimed, by their keys. */
export type TaskMap = Record<string, { num: number; bReceive: boolean }>;

/** What there is to say of a task that needs so much; progress beyond that is not shown. */
export function taskClaim(tasks: TaskMap | undefined, key: number, need: number): Claim & { num: number } {
  const { num = 0, bReceive = false } = tasks?.[key] ?? {};
  const isReached = tasks?.[key] !== undefined && num >= need;
  return { num: Math.min(num, need), isAchieve: isReached && !bReceive, isReceived: isReached && bReceive };
}

/** For steps that are reached by one count, and remembered by their ids once they are claimed. */
export const stepClaim = (isReached: boolean, claimed: readonly number[] | undefined, id: number): Claim => ({
  isAchieve: isReached && !claimed?.includes(id),
  isReceived: isReached && Boolean(claimed?.includes(id)),
});

/** The ids of a map that are marked; a server takes marks back by changing them. */
export const markedIn = (marks: Readonly<Record<string, unknown>> = {}): number[] =>
  Object.keys(marks).flatMap((id) => (marks[id] ? [Number(id)] : []));

/** What can be claimed comes first, then what lies ahead, then what was claimed. */
export const claimableFirst = <T extends Claim>(rows: readonly T[]): T[] =>
  sortBy(rows, [({ isAchieve, isReceived }) => Number(isReceived) - Number(isAchieve)]);

/** The red dot of rows like these. */
export const hasClaimable = (rows: readonly Claim[]): number => Number(rows.some(({ isAchieve }) => isAchieve));
