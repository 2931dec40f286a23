import { isEqual } from 'es-toolkit';
import { EventManager } from '@/core/EventManager';
import type { Component } from '@/engine';
import { attempt } from './attempt';
import { ofPlayer } from './loginData';
import { DELETED } from './mergeData';
import { PlayerEvent } from './PlayerEvent';

/*
 * While a connection is lost, nobody tells open screens what changes: the next login only brings the data anew. A store
 * therefore has them told once that login is over, as if it had been pushed:
 *
 *     keepMissed(bag, data, announce);    // before the bag takes the data
 *
 * The connection may also have taken an answer with it, or one comes when nobody waits for it any more. Screens that are
 * drawn anew only with their answers say so:
 *
 *     onMissed(this, this.updateUI);
 *
 * Dialogs do so by themselves, or close: see `Popup`.
 */

type Tree = Record<string, unknown>;

interface Missed {
  tellings: (() => void)[];
  isTold: boolean;
  /** When something that the player can pay with changed last. */
  changed: number;
  /** When the player asked for what wasn't answered. */
  unanswered: number[];
}

const missed = ofPlayer<Missed>({ tellings: [], isTold: false, changed: 0, unanswered: [] });

/** These change by themselves, too; units are also used up. */
const IDLE = ['heroMap', 'guildData', 'totalOnlineTime'];

EventManager.Event.on(PlayerEvent.changed, (delta: Tree) => {
  const isLost = Object.values(delta.heroMap ?? {}).includes(DELETED);
  if (isLost || Object.keys(delta).some((key) => !IDLE.includes(key))) missed.changed = Date.now();
});

/** Whether what is being told was missed: then none of the pushes came that go along with it. */
export const isTellingMissed = (): boolean => missed.isTold;

export function keepMissed<T extends object>(known: T, told: T, tell: (delta: T) => void): T {
  const delta = deltaOf(known as Tree, told as Tree) as T;
  if (Object.keys(delta).length > 0) missed.tellings.push(() => tell(delta));
  return delta;
}

/** Who has just come in has missed nothing. */
export function tellMissed(isBack: boolean): void {
  const { tellings } = missed;
  missed.tellings = [];
  missed.isTold = true;
  if (isBack) for (const tell of tellings) attempt('what was missed', tell);
  missed.isTold = false;
  if (isBack) announceMissed();
}

/** The player has asked for something at that time, and nobody will hear whether it was done. */
export function noteUnanswered(asked: number): void {
  missed.unanswered.push(asked);
}

/** All is known now that has changed. */
export function announceMissed(): void {
  EventManager.Event.emit(PlayerEvent.missed);
  missed.unanswered = [];
}

/** Runs as long as the screen is open, also when a new day has changed what such a screen shows. */
export function onMissed<T extends object>(screen: T, redraw: (this: T) => void): void {
  const act = (): void => attempt('what an answer would have shown', () => redraw.call(screen));
  EventManager.Event.on(PlayerEvent.missed, act, screen);
  EventManager.Event.on(PlayerEvent.dayTurned, act, screen);
}

/**
 * Closes a dialog once something may have been done whose answer got lost while it was open: what it still offers would
 * be paid for twice. Where nothing has changed, the player can go on with what is typed or chosen there.
 */
export function closeUnanswered(dialog: Component): void {
  const opened = Date.now();
  const look = (): void => {
    if (missed.unanswered.some((asked) => opened <= asked && asked <= missed.changed)) dialog.node.destroy();
  };
  EventManager.Event.on(PlayerEvent.missed, look, dialog);
}

/** What makes `known` the same as `told`; of what isn't told nothing has changed. */
function deltaOf(known: Tree, told: Tree): Tree {
  const delta: Tree = {};
  for (const [key, is] of Object.entries(told)) {
    const was = known[key];
    if (!isRecord(was) || !isRecord(is)) {
      if (!isEqual(was, is)) delta[key] = is;
      continue;
    }
    const inner = deltaOf(was, is);
    for (const gone of Object.keys(was)) if (!(gone in is)) inner[gone] = DELETED;
    if (Object.keys(inner).length > 0) delta[key] = inner;
  }
  return delta;
}

const isRecord = (value: unknown): value is Tree =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
