import { engine } from './engine';

/** The size for which screens are laid out. */
export const DESIGN = { width: 1280, height: 720 } as const;

/** The visible part of the 2D layout, in its own units. The page sets it; "resized" on `engine.events` tells of it. */
export const view = {
  width: DESIGN.width as number,
  height: DESIGN.height as number,
  /** How far the device's camera reaches in from a side, as the device says. */
  notch: 0,

  resize(width: number, height: number, notch = 0): void {
    if (width === view.width && height === view.height && notch === view.notch) return;
    Object.assign(view, { width, height, notch });
    engine.events.emit('resized');
  },
};
