import { connectorHelper } from '@/net/connectorHelper';
import { type LoginData, ofPlayer, onLoginData, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { UserInfo } from '@/player/userInfo';

/**
 * What the server keeps of the player in a mode: all of it at login, then kept current by every push, and gone when
 * another player logs in. The record stays the same object.
 *
 *     const record = userRecord('treasureData', () => ReminderProxy.changeValue(Red.TREASUREHALL));
 */
export function userRecord<K extends keyof UserInfo>(key: K, changed?: (delta: UserInfo[K]) => void): UserInfo[K] {
  const record = ofPlayer({} as UserInfo[K] & object);
  onUserData(key, (told, isChange) => {
    takeData(record, told as object, isChange);
    changed?.(told);
  });
  return record;
}

/** The same for a season, which has its own key among the login data, and its own push. */
export function seasonRecord<K extends keyof LoginData>(
  key: K,
  push: string,
  changed?: (delta: LoginData[K]) => void,
): LoginData[K] {
  const record = ofPlayer({} as LoginData[K] & object);
  const take = (told: LoginData[K], isChange: boolean): void => {
    takeData(record, told as object, isChange);
    changed?.(told);
  };
  onLoginData(key, (told) => take(told, false));
  connectorHelper.on(push, (delta: LoginData[K]) => take(delta, true));
  return record;
}
