import { engine } from '../core/engine';

/** Told on `engine.events` with the key's code, such as "KeyA" or "ArrowLeft". For tools: the game needs no keyboard. */
export const KeyEvent = {
  Down: 'key-down',
  /** Again and again while the key is held. */
  Held: 'key-held',
} as const;

export function pressKey(code: string, isRepeated = false): void {
  engine.events.emit(isRepeated ? KeyEvent.Held : KeyEvent.Down, code);
}
