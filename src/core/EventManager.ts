import type { EventKeyEnum } from '@/core/EventKeyEnum';
import { provide } from '@/core/services';
import { Emitter, type Listener } from '@/engine/core/emitter';

declare module '@/core/services' {
  interface Services {
    Event: AppEvents;
  }
}

/**
 * What the app's events carry. Each feature names that of its own events once, beside the code that sends them; an event that
 * nobody names carries nothing:
 *
 *     declare module '@/core/EventManager' { interface EventArgs { [EventKeyEnum.ServerSelect]: [gameId: number] } }
 *     Invoke.Event.emit(EventKeyEnum.ServerSelect, gameId);
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature merges its events in
export interface EventArgs {}

export type ArgsOf<E extends string> = E extends keyof EventArgs ? EventArgs[E] : [];

/** The events that carry nothing. */
export type PlainEvent = Exclude<EventKeyEnum, keyof EventArgs>;

/** A listener has to cope with each form of an event, and with each of several events. */
type Hears<Args extends unknown[]> = (Args extends unknown ? (hears: (...args: Args) => void) => void : never) extends (
  hears: infer All extends Listener,
) => void
  ? All
  : never;

/** What is sent has to suit each of several events. */
export type Sent<E extends string> = (E extends unknown ? (sent: ArgsOf<E>) => void : never) extends (
  sent: infer All extends unknown[],
) => void
  ? All
  : never;

export interface AppEvents extends Emitter {
  on<E extends string>(name: E, callback: Hears<ArgsOf<E>>, target?: unknown): void;
  once<E extends string>(name: E, callback: Hears<ArgsOf<E>>, target?: unknown): void;
  emit<E extends string>(name: E, ...args: Sent<E>): void;
}

/** The app-wide event bus; `AppMain.Invoke.Event` is the same object. */
export class EventManager {
  static readonly Event: AppEvents = new Emitter();
}

provide('Event', () => EventManager.Event);
