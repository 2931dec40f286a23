type Restart = () => void;

let restart: Restart = () => globalThis.location.reload();

/** Starts the client anew, from the boot scene. */
export const restartClient = (): void => restart();

/** Hosts that can't reload a page bring their own way. */
export function restartBy(way: Restart): void {
  restart = way;
}
