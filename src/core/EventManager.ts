import { provide } from '@/core/services';
import { Emitter } from '@/engine/core/emitter';

declare module '@/core/services' {
  interface Services {
    Event: Emitter;
  }
}

/** The app-wide event bus; `AppMain.Invoke.Event` is the same object. */
export class EventManager {
  static readonly Event = new Emitter();
}

provide('Event', () => EventManager.Event);
