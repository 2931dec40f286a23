import { groupBy, isString, maxBy, minBy, partition, sortBy } from 'es-toolkit';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import type { RowOf } from '@/core/tables';
import { asWritten, type WrittenText } from '@/core/written';
import { CAPTAIN_TITLE } from '@/fleet/merit/meritoriousCaptainHelper';
import { onUserData } from '@/net/loginData';
import '@/fleet/merit/honourBonuses';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

declare module '@/fleet/merit/honourBonuses' {
  interface HonorRow {
    /** 1 for those that the profile lists. */
    is_show: number;
    /** Text keys. */
    name_desc: string;
    desc: string;
    /** Where it can be earned. */
    jump_id: number;
  }
}

export type Honour = RowOf<'honorConfig'>;

/** A title in the profile's list. */
export interface HonourEntry {
  row: Honour;
  isValid: boolean;
  /** The player has not looked at it yet. */
  isNew: boolean;
}

const key = (): string => `user_${Invoke.userData.getUserInfo().userId}_Honor`;

/** Until when a title is held, in milliseconds; 0 for ever, and nothing if it isn't. */
const expiryOf = (id: number | string): number | undefined => Invoke.userData.getUserInfo().titleMap?.[id];

const isOver = (id: number | string): boolean => {
  const expiry = expiryOf(id) ?? 0;
  return expiry !== 0 && expiry <= Invoke.userData.getServerTime();
};

export const isValidHonour = ({ id, time }: Honour): boolean =>
  typeof expiryOf(id) === 'number' && (time === 0 || !isOver(id));

/** A text key, or what its holder has called it. */
export function nameOfHonour({ id, name_desc }: Honour): string | WrittenText {
  const name = id === CAPTAIN_TITLE && Invoke.userData.getUserInfo().inheritData?.titleName;
  return name ? asWritten(name) : name_desc;
}

/** Days left, below 1 for the last one; nothing for titles that are held for ever. */
export function daysLeft(row: Honour): number | undefined {
  const expiry = expiryOf(row.id);
  if (!row.time || !expiry || !isValidHonour(row)) return undefined;
  return (expiry - Invoke.userData.getServerTime()) / DAY;
}

/** The titles that the player has not looked at yet. */
export function newHonours(): string[] {
  const stored = StorageEx.getList(key(), isString);
  const valid = stored.filter((id) => !isOver(id));
  if (valid.length < stored.length) StorageEx.set(key(), valid);
  return valid;
}

export function forgetNewHonours(): void {
  StorageEx.set(key(), []);
  ReminderProxy.changeValue(Red.PersonalHonor);
}

/** The best valid title of each group, else its lowest one; new ones first, then those that the player has. */
export function honourList(): HonourEntry[] {
  const isNew = new Set(newHonours());
  const rows = Invoke.Config.getRowInfos('honorConfig').filter(({ is_show }) => is_show === 1);
  const groups = sortBy(Object.values(groupBy(rows, ({ group }) => group)), [([first]) => first.group]);
  const entries = groups.map((group): HonourEntry => {
    const [valid, others] = partition(group, isValidHonour);
    const row = maxBy(valid, ({ id }) => id) ?? minBy(others, ({ id }) => id)!;
    return { row, isValid: valid.length > 0, isNew: isNew.has(`${row.id}`) };
  });
  return sortBy(entries, [(entry) => (entry.isNew ? 0 : entry.isValid ? 1 : 2)]);
}

ReminderProxy.registerCommand(Red.PersonalHonor, () => newHonours().length);
onUserData('titleMap', (titles, isChange) => {
  if (!isChange) return;
  const held = Object.keys(titles).filter((id) => expiryOf(id) !== undefined);
  StorageEx.set(key(), [...StorageEx.getList(key(), isString), ...held]);
  ReminderProxy.changeValue(Red.PersonalHonor);
});
