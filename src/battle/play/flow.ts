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

/** What ends with a callback, as a promise. */
export const ended = (begin: (done: Done) => void): Promise<void> => new Promise((resolve) => begin(resolve));
