import type { BagRecord } from '@/player/bag/bagData';
import type { UserInfo } from '@/player/userInfo';
import { attempt } from './attempt';

/**
 * What the server pushes of a player at login. Each feature names its own keys and takes them, beside its store:
 *
 *     declare module '@/net/loginData' { interface LoginData { arenaData: ArenaData } }
 *     onLoginData('arenaData', (data) => arena.mergeBagData(data));
 */
export interface LoginData {
  userData: Partial<UserInfo>;
}

type Take = (value: never, isChange: boolean) => void;

const loginHandlers = new Map<string, Take[]>();
const userHandlers = new Map<string, Take[]>();
const bagHandlers = new Map<string, Take[]>();
const clearings: (() => void)[] = [];

export function onLoginData<K extends keyof LoginData>(key: K, take: (value: LoginData[K]) => void): void {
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

/** Empties a store before another player's data arrives, so that two players' data never mix. */
export function onPlayerSwitch(clear: () => void): void {
  clearings.push(clear);
}

/** Hands out a payload in the order of its keys; keys that nobody takes are ignored. */
export const routeLoginData = (data: Partial<LoginData>): void => route(loginHandlers, data, false);

export const routeUserData = (record: Partial<UserInfo>, isChange: boolean): void =>
  route(userHandlers, record, isChange);

export const routeBagData = (delta: object): void => route(bagHandlers, delta, true);

export function clearPlayer(): void {
  for (const clear of clearings) clear();
}

function add(handlers: Map<string, Take[]>, key: string, take: Take): void {
  handlers.set(key, [...(handlers.get(key) ?? []), take]);
}

function route(handlers: Map<string, Take[]>, data: object, isChange: boolean): void {
  for (const [key, value] of Object.entries(data)) {
    for (const take of handlers.get(key) ?? []) attempt(`taking "${key}"`, () => take(value as never, isChange));
  }
}
