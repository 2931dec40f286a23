import { isEqual } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { follow } from '@/core/redrawing';
import { attempt } from './attempt';
import { ofPlayer } from './loginData';
import { DELETED } from './mergeData';
import { PlayerEvent } from './PlayerEvent';

declare module '@/core/EventManager' {
  interface EventArgs {
    [PlayerEvent.missed]: [done: readonly number[]];
  }
}

/*
 * While a connection is lost, nobody tells open screens what changes: the next login only brings the data anew. A store
 * therefore has them told once that login is over, as if it had been pushed:
 *
 *     keepMissed(bag, data, announce);    // before the bag takes the data
 *
 * The connection may also have taken an answer with it, or one comes when nobody waits for it any more. Screens that are
 * drawn anew only with their answers say so:
 *
 *     whenOutdated(this, this.updateUI);
 *
 * Pages and dialogs do so by themselves, and dialogs in which something was done close: see `PaidOnce`.
 */

type Tree = Record<string, unknown>;

type Change = 'less' | 'more' | 'other';

interface Missed {
  tellings: (() => void)[];
  isTold: boolean;
  /** When something last changed: the player then had less of something, only got more, or neither. */
  changed: Record<Change, number>;
  /** When the player asked for what wasn't answered. */
  unanswered: number[];
}

const missed = ofPlayer<Missed>({
  tellings: [],
  isTold: false,
  changed: { less: 0, more: 0, other: 0 },
  unanswered: [],
});

/** Figures that change all the time. */
const RECKONED = ['attr', 'combat', 'totalOnlineTime'];

/** Whether what is being told was missed: then none of the pushes came that go along with it. */
export const isTellingMissed = (): boolean => missed.isTold;

export function keepMissed<T extends object>(known: T, told: T, tell: (delta: T) => void): T {
  const delta = deltaOf(known as Tree, told as Tree) as T;
  noteChange(known, delta);
  if (Object.keys(delta).length > 0) missed.tellings.push(() => tell(delta));
  return delta;
}

/** Who has just come in has missed nothing. */
export function tellMissed(isBack: boolean): void {
  const { tellings } = missed;
  missed.tellings = [];
  missed.isTold = true;
  if (isBack) for (const tell of tellings) attempt('what was missed', () => follow(tell));
  missed.isTold = false;
  if (isBack) announceMissed();
}

/** For stores that are about to take a change. */
export function noteChange(known: object, delta: object): void {
  if (takesAway(known, delta)) missed.changed.less = Date.now();
  else if ('propMap' in delta) missed.changed.more = Date.now();
  else if (isNews(known, delta)) missed.changed.other = Date.now();
}

/** The player has asked for something at that time, and nobody will hear whether it was done. */
export function noteUnanswered(asked: number): void {
  missed.unanswered.push(asked);
}

/** All is known now that has changed, also whether what wasn't answered was done. */
export function announceMissed(): void {
  const done = missed.unanswered.filter(isDone);
  missed.unanswered = [];
  EventManager.Event.emit(PlayerEvent.missed, done);
}

/** Items grow by themselves or are gained meanwhile, so that more of them says nothing. */
function isDone(asked: number): boolean {
  const { less, more, other } = missed.changed;
  return less >= asked || (other >= asked && more < asked);
}

/**
 * Runs while the screen is open whenever what it shows may be out of date: an answer was lost, a new day has begun, or the
 * player has changed on his card what he is called.
 */
export function whenOutdated<T extends object>(screen: T, redraw: (this: T) => void): void {
  const act = (): void => attempt('what an answer would have shown', () => follow(() => redraw.call(screen)));
  EventManager.Event.on(PlayerEvent.missed, act, screen);
  EventManager.Event.on(PlayerEvent.dayTurned, act, screen);
  EventManager.Event.on(EventKeyEnum.CHANGE_USERINFO, act, screen);
}

function takesAway(known: unknown, delta: unknown): boolean {
  if (delta === DELETED) return !isNothing(known);
  if (Array.isArray(delta)) return Array.isArray(known) && delta.length < known.length;
  if (!isRecord(delta)) return Number(delta) < Number(known);
  const changed = Object.keys(delta).filter((key) => !RECKONED.includes(key));
  return isRecord(known) && changed.some((key) => takesAway(known[key], delta[key]));
}

function isNews(known: unknown, delta: unknown): boolean {
  if (!isRecord(delta)) return !isNothing(known) || !isNothing(delta);
  const was = isRecord(known) ? known : {};
  return Object.keys(delta).some((key) => !RECKONED.includes(key) && isNews(was[key], delta[key]));
}

/** What makes `known` the same as `told`; of what isn't told nothing has changed. */
function deltaOf(known: Tree, told: Tree): Tree {
  const delta: Tree = {};
  for (const [key, is] of Object.entries(told)) {
    const was = known[key];
    if (!isRecord(was) || !isRecord(is)) {
      if (!isEqual(was, is) && !(isNothing(was) && isNothing(is))) delta[key] = is;
      continue;
    }
    const inner = deltaOf(was, is);
    for (const gone of Object.keys(was)) if (!(gone in is) && !isNothing(was[gone])) inner[gone] = DELETED;
    if (Object.keys(inner).length > 0) delta[key] = inner;
  }
  return delta;
}

/** Servers may leave out at one time what they say to be empty at another. */
const isNothing = (value: unknown): boolean =>
  value === undefined ||
  value === DELETED ||
  value === '' ||
  (typeof value === 'object' && Object.keys(value ?? {}).length === 0);

const isRecord = (value: unknown): value is Tree =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
