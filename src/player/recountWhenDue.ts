import type { ReminderProfessionType } from './ReminderProfessionType';
import { ReminderProxy } from './ReminderProxy';
import type { UserInfo } from './userInfo';
import { whenDue } from './whenDue';

/**
 * Has red dots counted anew when what takes its time is done. The times are named as for `whenDue`:
 *
 *     recountWhenDue('dispatchData', () => missions.map(({ endTime }) => endTime), Red.DispatchIsReceiveRed);
 */
export const recountWhenDue = (
  key: keyof UserInfo | null,
  getTimes: () => readonly number[],
  ...types: readonly ReminderProfessionType[]
): (() => void) =>
  whenDue(key, getTimes, () => {
    for (const type of types) ReminderProxy.changeValue(type);
  });
