import { fault } from './fault';

/** Anything that can die: listeners, tweens and timers of a dead owner end silently. */
export interface Mortal {
  readonly isValid: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: listeners of every signature share one list
export type Listener = (...args: any[]) => void;

interface Registration {
  readonly callback: Listener;
  readonly target: unknown;
  readonly once: boolean;
  dead: boolean;
}

const gone = (target: unknown): boolean =>
  typeof target === 'object' && target !== null && (target as Partial<Mortal>).isValid === false;

/** One listener that fails takes the event neither from the others nor from its sender. */
function tell(name: string, { callback, target }: Registration, args: unknown[]): void {
  try {
    callback.apply(target, args);
  } catch (error) {
    const who = (target as { name?: string } | undefined)?.name;
    fault(`a listener of "${name}"${who ? ` in "${who}"` : ''}`, error);
  }
}

/**
 * Named events, delivered synchronously and in the order of registration.
 * A listener added during an emit waits for the next one; a removed or destroyed one is no longer called.
 */
export class Emitter {
  /** Lists are replaced, never changed, so that a running emit keeps its own. */
  private lists: Map<string, readonly Registration[]> | null = null;

  on(name: string, callback: Listener, target?: unknown): void {
    this.add(name, callback, target, false);
  }

  once(name: string, callback: Listener, target?: unknown): void {
    this.add(name, callback, target, true);
  }

  /** Without a callback every listener of the name goes. */
  off(name: string, callback?: Listener, target?: unknown): void {
    this.drop(name, (entry) => !callback || (entry.callback === callback && entry.target === target));
  }

  removeAll(target: unknown): void {
    if (!this.lists) return;
    for (const name of [...this.lists.keys()]) this.drop(name, (entry) => entry.target === target);
  }

  has(name: string, besides?: unknown): boolean {
    return this.lists?.get(name)?.some(({ target }) => !besides || target !== besides) ?? false;
  }

  emit(name: string, ...args: unknown[]): void {
    const list = this.lists?.get(name);
    if (!list) return;
    for (const entry of list) {
      if (entry.dead) continue;
      if (entry.once) this.drop(name, (other) => other === entry);
      if (!gone(entry.target)) tell(name, entry, args);
    }
  }

  /** The last word of a dying object: also reaches targets that die with it. */
  emitLast(name: string, ...args: unknown[]): void {
    for (const entry of this.lists?.get(name) ?? []) if (!entry.dead) tell(name, entry, args);
    this.lists = null;
  }

  private add(name: string, callback: Listener, target: unknown, once: boolean): void {
    this.lists ??= new Map();
    const list = this.lists.get(name) ?? [];
    this.lists.set(name, [...list, { callback, target, once, dead: false }]);
  }

  private drop(name: string, matches: (entry: Registration) => boolean): void {
    const list = this.lists?.get(name);
    if (!list) return;
    const kept = list.filter((entry) => {
      if (!matches(entry)) return true;
      entry.dead = true;
      return false;
    });
    if (kept.length) this.lists?.set(name, kept);
    else this.lists?.delete(name);
  }
}
