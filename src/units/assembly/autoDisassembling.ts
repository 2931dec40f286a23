import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import '@/player/userData';

const key = (): string => `${Invoke.userData.getUserInfo().userId}disassemble`;

/** Whether the player wants spare copies of common units to be taken apart as soon as they are drawn. */
export const isAutoDisassembling = (): boolean => Boolean(StorageEx.getString(key()));

export function setAutoDisassembling(isOn: boolean): void {
  if (isOn) StorageEx.set(key(), 1);
  else StorageEx.remove(key());
}
