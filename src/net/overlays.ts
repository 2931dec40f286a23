/** What the connection shows the player. */
export interface Overlays {
  /** Blocks input for at most `seconds`, 30 when absent; the result closes it with `hideWait`. */
  showWait(tag: string, seconds?: number): number | undefined;
  /** Frees input, at once or after some seconds. */
  hideWait(id: number | undefined, seconds?: number): void;
  /** Closes every wait. */
  resetWaits(): void;
  /** The result closes it. */
  toast(textKey: string, seconds?: number): () => void;
  /** A message with one button, above everything else; the result closes it. */
  alert(textKey: string, onPress: () => void, buttonKey?: string): () => void;
  /** What a player sees first after a login; `done` when the main screen may be used. */
  welcome(done: () => void): void;
}

/**
 * The screens fill this in, so that the network runs without a window:
 *
 *     Object.assign(overlays, { toast: (key, seconds) => TooltipText.i18nShow(key, [], seconds) });
 */
export const overlays: Overlays = {
  showWait: () => undefined,
  hideWait() {},
  resetWaits() {},
  toast: () => () => {},
  alert: () => () => {},
  welcome: (done) => done(),
};
