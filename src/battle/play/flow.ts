import { once } from 'es-toolkit';

export type Done = () => void;

/** Begins something for each of them, and calls back once all have ended; at once when there are none. */
export function whenAll<T>(list: readonly T[], begin: (one: T, ready: Done) => void, done: Done): void {
  let left = list.length;
  if (left === 0) done();
  for (const one of list) {
    begin(one, () => {
      if (--left === 0) done();
    });
  }
}

/** What is under way, and who waits until nothing is. */
export class UnderWay {
  private count = 0;
  private waiting: Done[] = [];

  /** Something begins; it ends with the callback. */
  begin(): Done {
    this.count++;
    return once(() => {
      this.count--;
      this.tell();
    });
  }

  /** At once when nothing is under way. */
  whenOver(done: Done): void {
    this.waiting.push(done);
    this.tell();
  }

  private tell(): void {
    if (this.count === 0) for (const done of this.waiting.splice(0)) done();
  }
}

/** What ends with a callback, as a promise. */
export const ended = (begin: (done: Done) => void): Promise<void> => new Promise((resolve) => begin(resolve));
