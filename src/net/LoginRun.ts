import { within } from './within';

/** Calls back with an error, or with none and the result. */
export type Outcome<T = unknown> = (error?: unknown, result?: T) => void;

/** For the server's first data. */
const DATA_TIMEOUT = 30_000;
/** For each feature's step, which the login can do without. */
const STEP_TIMEOUT = 5000;

/** One run of the login. Once it is over, what it still waits for never goes on. */
export class LoginRun {
  over = false;

  outcome<T>(start: (done: Outcome<T>) => void): Promise<T> {
    return new Promise((resolve, reject) => {
      start((error, result) => {
        if (this.over) return;
        if (error) reject(error);
        else resolve(result as T);
      });
    });
  }

  /** For what has no failure of its own. */
  inTime(start: (done: () => void) => void): Promise<unknown> {
    return this.outcome((done) => {
      const settle = within(DATA_TIMEOUT, done, 'no answer');
      start(() => settle());
    });
  }

  /** For what the player doesn't have to wait for; gives whether it was done soon. */
  soon(start: (done: () => void) => void, ms = STEP_TIMEOUT): Promise<boolean> {
    return this.outcome((done: Outcome<boolean>) => {
      const settle = within(ms, done, null, false);
      start(() => settle(null, true));
    });
  }

  pause(ms: number): Promise<unknown> {
    return this.outcome((done) => setTimeout(done, ms));
  }
}
