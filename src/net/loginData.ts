import { isPlainObject, mapValues } from 'es-toolkit';
import type { BagRecord } from '@/bag/bagData';
import type { UserInfo } from '@/player/userInfo';
import { attempt } from './attempt';
import { DELETED } from './mergeData';

/**
 * What the server pushes of a player at login. Each feature names its own keys and takes them, beside its store:
 *
 *     declare module '@/net/loginData' { interface LoginData { arenaData: ArenaSeasonData } }
 *     onLoginData('arenaData', pvpTopHelper.mergeBagData);
 */
export interface LoginData {
  userData: Partial<UserInfo>;
}

type Take = (value: never, isChange: boolean) => void;

const loginHandlers = new Map<string, Take[]>();
const userHandlers = new Map<string, Take[]>();
const bagHandlers = new Map<string, Take[]>();
const clearings: (() => void)[] = [];

/** `isChange` is false: stores that take pushes in the same way have to drop what is no longer told. */
export function onLoginData<K extends keyof LoginData>(
  key: K,
  take: (value: LoginData[K], isChange: boolean) => void,
): void {
  add(loginHandlers, key, take);
}

/** Takes one key of the player record: the whole value at login, later what has changed of it (`isChange`). */
export function onUserData<K extends keyof UserInfo>(
  key: K,
  take: (value: UserInfo[K], isChange: boolean) => void,
): void {
  add(userHandlers, key, take);
}

/** Takes what has changed of one map of the bag, once the bag has taken it over; nothing at login. */
export function onBagData<K extends keyof BagRecord>(key: K, take: (changed: BagRecord[K]) => void): void {
  add(bagHandlers, key, take);
}

/**
 * Marks what is held of the player who is in the game. When another logs in, all its fields are again as they are now:
 * static fields, those of a store, or a module's own.
 *
 *     @ofPlayer
 *     export class mailHelper { private static mails: MailRecord[] = []; … }
 *
 *     provide('bagData', () => ofPlayer(new BagData()));
 *     const chosen = ofPlayer({ race: 0 });
 */
export function ofPlayer<T extends object>(store: T): T {
  const fresh = copy({ ...store });
  onPlayerSwitch(() => {
    for (const key of Object.keys(store)) if (!(key in fresh)) delete store[key as keyof T];
    Object.assign(store, copy(fresh));
  });
  return store;
}

/** For what has to end with a player, such as a timer; what is only held is marked with `ofPlayer`. */
export function onPlayerSwitch(clear: () => void): void {
  clearings.push(clear);
}

/** Hands out a payload in the order of its keys; keys that nobody takes are ignored. What it deletes is empty. */
export const routeLoginData = (data: Partial<LoginData>): void => route(loginHandlers, data, false);

export const routeUserData = (record: Partial<UserInfo>, isChange: boolean): void =>
  route(userHandlers, record, isChange);

export const routeBagData = (delta: object): void => route(bagHandlers, delta, true);

export function clearPlayer(): void {
  for (const clear of clearings) clear();
}

/** Copies what holds data; what the data name, such as functions, stays the same. */
function copy<T>(value: T): T;
function copy(value: unknown): unknown {
  if (value instanceof Map) return new Map([...value].map(([key, held]) => [key, copy(held)]));
  if (value instanceof Set) return new Set(value);
  if (Array.isArray(value)) return value.map(copy);
  return isPlainObject(value) ? mapValues(value, copy) : value;
}

function add(handlers: Map<string, Take[]>, key: string, take: Take): void {
  handlers.set(key, [...(handlers.get(key) ?? []), take]);
}

function route(handlers: Map<string, Take[]>, data: object, isChange: boolean): void {
  for (const [key, told] of Object.entries(data)) {
    const value = told === DELETED ? {} : told;
    for (const take of handlers.get(key) ?? []) attempt(`taking "${key}"`, () => take(value as never, isChange));
  }
}
