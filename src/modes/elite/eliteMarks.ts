import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';

/** What the player was told of the championship, remembered on this device. */
export const markKey = (name: string): string => `user_${Invoke.userData.getUserInfo().userId}_${name}`;

/** The date where the server stands; its months count from 0. */
export function dateStamp(): string {
  const today = Invoke.userData.getServerMoment();
  return [today.year(), today.month(), today.date()].join('.');
}

export const isMarked = (name: string, value = dateStamp()): boolean => StorageEx.getString(markKey(name)) === value;
export const mark = (name: string, value = dateStamp()): void => void StorageEx.set(markKey(name), value);

/** True once a day. */
export function isFirstToday(name: string): boolean {
  if (isMarked(name)) return false;
  mark(name);
  return true;
}

/** The last season whose end was announced, by whichever notice. */
export const SEASON = 'pvpEliteEnd_id';
