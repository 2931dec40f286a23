/*
 * What is drawn anew because something has changed, be it a count, the day or a lost answer, leaves the player where he is.
 */

let isRedrawn = false;

/** Whether something is drawn anew without the player's doing: he finds it as he left it, lists in their place. */
export const isFollowing = (): boolean => isRedrawn;

/** Draws what has changed by itself. */
export function follow(redraw: () => void): void {
  const outer = isRedrawn;
  isRedrawn = true;
  try {
    redraw();
  } finally {
    isRedrawn = outer;
  }
}

/** What hears an answer, and still does so as part of such a drawing if that has asked for it. */
export function followingUp<A extends unknown[]>(hear: ((...args: A) => void) | undefined): typeof hear {
  return hear && isRedrawn ? (...args) => follow(() => hear(...args)) : hear;
}
