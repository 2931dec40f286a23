// biome-ignore lint/suspicious/noExplicitAny: handlers of every signature share one list
export type Handler = (...args: any[]) => void;

/** The handler of a one-shot registration carries the function that it wraps. */
interface Registration {
  target: unknown;
  fn: Handler & { fn?: Handler };
}

/**
 * The events of the socket client. `new EventEmitter(object)` gives an existing object these operations.
 * Registrations changed by a handler count from the next emit on.
 */
export class EventEmitter {
  private registrations?: Record<string, Registration[]>;

  constructor(over?: object) {
    if (!over) return;
    const { constructor: _, ...operations } = Object.getOwnPropertyDescriptors(EventEmitter.prototype);
    // biome-ignore lint/correctness/noConstructorReturn: the given object is the emitter then
    return Object.defineProperties(over, operations) as EventEmitter;
  }

  on(event: string, fn: Handler, target: unknown = this): this {
    this.registrations ??= Object.create(null) as Record<string, Registration[]>;
    this.registrations[event] = [...this.listeners(event), { target, fn }];
    return this;
  }

  once(event: string, fn: Handler, target: unknown = this): this {
    const once: Registration['fn'] = (...args) => {
      this.off(event, once, target);
      fn.apply(target, args);
    };
    once.fn = fn;
    return this.on(event, once, target);
  }

  /** Without a function all registrations of the event go, without an event all of them. */
  off(event?: string, fn?: Handler, target: unknown = this): this {
    if (event === undefined) this.registrations = undefined;
    else if (fn === undefined) delete this.registrations?.[event];
    else if (this.registrations) {
      const list = this.listeners(event);
      const at = list.findIndex((entry) => (entry.fn === fn || entry.fn.fn === fn) && entry.target === target);
      if (at >= 0) this.registrations[event] = list.filter((_, i) => i !== at);
    }
    return this;
  }

  removeListener(...args: Parameters<EventEmitter['off']>): this {
    return this.off(...args);
  }

  removeAllListeners(...args: Parameters<EventEmitter['off']>): this {
    return this.off(...args);
  }

  emit(event: string, ...args: unknown[]): this {
    for (const { fn, target } of this.listeners(event)) fn.apply(target, args);
    return this;
  }

  listeners(event: string): readonly Registration[] {
    return this.registrations?.[event] ?? [];
  }

  hasListeners(event: string): boolean {
    return this.listeners(event).length > 0;
  }
}
