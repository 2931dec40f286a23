import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { unnoted } from '@/core/followCounts';
import { logger } from '@/core/Logger';
import { timers } from '@/engine';
import { attempt } from '@/net/attempt';
import { onPlayerSwitch, onUserData } from '@/net/loginData';
import type { ReminderProfessionType } from './ReminderProfessionType';
import type { UserInfo } from './userInfo';

type Type = ReminderProfessionType;
/** How much there is to do; 1 or 0 for most types. What is no number counts as 0. */
type Counter = (params: never) => unknown;
/** The count of a parent is the sum of its children's. */
type Children = readonly { readonly type: Type; readonly params?: unknown }[];
type Refresh = (params?: unknown, type?: Type) => void;

const FLUSH_DELAY = 500;

const commands = new Map<Type, Counter | Children>();
const parents = new Map<Type, Set<Type>>();
const badges = new Map<Type, Map<object, Refresh>>();
/** The types of each owner's badges: a closing screen need not search them all. */
const typesOfOwner = new Map<object, Set<Type>>();
const lastCounts = new Map<Type | string, number>();
let pending = new Map<Type, unknown>();
/** The owners whose badges wait for their turn to be counted anew. */
const turns = new Set<object>();
/** Counts of types without params; only while badges are being refreshed. */
let countCache: Map<Type, number> | null = null;

/**
 * The red dots. A feature says how its types are counted, and when what its counters read has changed; the badges on
 * the screens follow within half a second. Changes that it doesn't tell of show a little later: see `recountHelper`.
 *
 *     ReminderProxy.registerCommand(ReminderProfessionType.MailUnread, () => mailHelper.getMailList().length);
 *     ReminderProxy.changeValue(ReminderProfessionType.MailUnread);
 */
export class ReminderProxy {
  /** Grows with every refresh of badges, for those that follow several types. */
  static round = 0;

  /** Takes the place of an earlier command of the type, which changes with the types that it `counts`. */
  static registerCommand(type: Type, command: Counter | Children, counts: readonly Type[] = typesIn(command)): void {
    commands.set(type, command);
    for (const child of counts) entryOf(parents, child, () => new Set()).add(type);
  }

  static removeEventReminder(type: Type): void {
    commands.delete(type);
  }

  /** Calls back when a count may have changed. An owner has one callback for each type. */
  static registerReminder(owner: object, types: Type | readonly Type[], callback: Refresh): void {
    const owned = entryOf(typesOfOwner, owner, () => new Set());
    for (const type of [types].flat()) {
      entryOf(badges, type, () => new Map()).set(owner, callback);
      owned.add(type);
    }
  }

  static removeReminder(owner: object): void {
    for (const type of typesOfOwner.get(owner) ?? []) badges.get(type)?.delete(owner);
    typesOfOwner.delete(owner);
  }

  static changeValue(type: Type, params?: unknown): void {
    if (pending.size === 0) setTimeout(flush, FLUSH_DELAY);
    pending.set(type, params);
    for (const parent of parents.get(type) ?? []) pending.set(parent, undefined);
  }

  static changeAllReminder(): void {
    ReminderProxy.round++;
    for (const callbacks of badges.values()) for (const refresh of [...callbacks.values()]) refresh();
  }

  /** The same without haste, one badge in each frame: for changes of which no feature may have told. */
  static recountByTurns(): void {
    for (const owner of typesOfOwner.keys()) turns.add(owner);
    timers.schedule(null, takeTurn);
  }

  /** With `stopAtFirst` a list is counted only up to the first type that has something to do. */
  static getReminderCount(types: Type | readonly Type[], params?: unknown, stopAtFirst = false): number {
    if (typeof types === 'number') return remember(types, ReminderProxy.handlerCommand(types, params));
    let count = 0;
    for (const type of types) {
      count += ReminderProxy.getReminderCount(type, params);
      if (stopAtFirst && count > 0) break;
    }
    return remember(types.join(), count);
  }

  /** The count that a badge asked for last; costs nothing. */
  static getRegisteredCmdsCount(type: Type): number {
    return lastCounts.get(type) ?? 0;
  }

  static handlerCommand(type: Type, params?: unknown): number {
    const command = commands.get(type);
    if (!command) return 0;
    if (typeof command !== 'function') {
      return command.reduce((sum, child) => sum + ReminderProxy.handlerCommand(child.type, child.params), 0);
    }
    const cache = params ? null : countCache;
    const count = cache?.get(type) ?? countBy(command, type, params);
    cache?.set(type, count);
    return count;
  }
}

/** Has red dots counted anew whenever that part of the player record comes: `recountWith('payData', Red.rechargeDaily)`. */
export function recountWith(key: keyof UserInfo, ...types: readonly Type[]): void {
  onUserData(key, () => {
    for (const type of types) ReminderProxy.changeValue(type);
  });
}

const typesIn = (command: Counter | Children): Type[] =>
  typeof command === 'function' ? [] : command.map(({ type }) => type);

/** Refreshes the badges of what has changed. What changes meanwhile comes with the next round. */
function flush(): void {
  const changed = pending;
  pending = new Map();
  countCache = new Map();
  ReminderProxy.round++;
  for (const [type, params] of changed) {
    for (const owner of [...(badges.get(type)?.keys() ?? [])]) {
      // The refresh of one badge may have closed the screen of the next.
      const refresh = badges.get(type)?.get(owner);
      if (refresh) attempt('ReminderProxy', () => refresh(params, type));
    }
  }
  countCache = null;
  EventManager.Event.emit(EventKeyEnum.QUICKENTRYPREFAB);
}

function takeTurn(): void {
  const [owner] = turns;
  if (!owner) {
    timers.cancel(null, takeTurn);
    EventManager.Event.emit(EventKeyEnum.QUICKENTRYPREFAB);
    return;
  }
  turns.delete(owner);
  ReminderProxy.round++;
  const callbacks = new Set([...(typesOfOwner.get(owner) ?? [])].map((type) => badges.get(type)?.get(owner)));
  for (const refresh of callbacks) if (refresh) attempt('ReminderProxy', () => refresh());
}

function countBy(command: Counter, type: Type, params: unknown): number {
  try {
    const count = Number(unnoted(() => command(params as never)));
    return Number.isNaN(count) ? 0 : count;
  } catch (error) {
    logger.error('ReminderProxy', `red dot ${type} could not be counted`, error);
    return 0;
  }
}

function remember(key: Type | string, count: number): number {
  lastCounts.set(key, count);
  return count;
}

function entryOf<K, V>(map: Map<K, V>, key: K, make: () => V): V {
  const value = map.get(key) ?? make();
  map.set(key, value);
  return value;
}

onPlayerSwitch(() => lastCounts.clear());
