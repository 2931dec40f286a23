import { within } from './within';

/** Calls back with an error, or with none and the result. */
export type Outcome<T = unknown> = (error?: unknown, result?: T) => void;

/** For the server's first data, and for each feature's step. */
const STEP_TIMEOUT = 30_000;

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
      const settle = within(STEP_TIMEOUT, done, 'no answer');
      start(() => settle());
    });
  }
}
