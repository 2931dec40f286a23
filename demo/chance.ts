import { sumBy } from 'es-toolkit';

/** One of them: the more it weighs beside the others, the likelier it is. */
export function weighted<T>(all: readonly T[], weightOf: (one: T) => number): T {
  let roll = Math.random() * sumBy(all, weightOf);
  const drawn = all.find((one) => {
    roll -= weightOf(one);
    return roll < 0;
  });
  return drawn ?? all.at(-1)!;
}
