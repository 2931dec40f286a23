import { unitOnShow } from '@/economy/draws/limited/buildLimitHelper';
import { JumpManager } from '@/player/JumpManager';
import type { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { ActivityInfo } from '@/timed/activityTypes';

/** The way into the recruitment. */
export const RECRUIT = 10;

/** Counts a red dot of a pool's tab by its activity. The city's button names none: it asks for all that have a tab. */
export function countPools(
  red: ReminderProfessionType,
  open: () => readonly ActivityInfo[],
  count: (activityId: number) => boolean | number,
): void {
  const shown = () => (JumpManager.isUnlocked(RECRUIT) ? open() : []).map((one) => one.activityId);
  ReminderProxy.registerCommand(red, (activityId?: number) =>
    (activityId ? [activityId] : shown()).some((id) => unitOnShow(id) !== null && count(id)),
  );
}
