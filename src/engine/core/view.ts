import { engine } from './engine';

/** The size for which screens are laid out. */
export const DESIGN = { width: 1280, height: 720 } as const;

/** The visible part of the 2D layout, in its own units. The page sets it; "resized" on `engine.events` tells of it. */
export const view = {
  width: DESIGN.width as number,
  height: DESIGN.height as number,

  resize(width: number, height: number): void {
    if (width === view.width && height === view.height) return;
    view.width = width;
    view.height = height;
    engine.events.emit('resized');
  },
};
