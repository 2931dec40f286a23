/*
 * Replays a drawing's recorded steps into a graphics object and hangs it into the node's view as
 * an inner object, with no patches. A repaint clears and refills the object already there, and
 * other code can pass its own object to the same replay.
 */
import { Graphics as Sketch } from 'pixi.js';
import type { Color } from '../core/values';
import type { Drawing, DrawingStep } from '../ui/Drawing';
import { Graphics } from '../ui/Graphics';
import { paintWith } from './painters';

/**
 * Packs channels of 0 to 255 into one number: 255, 128, 0 becomes 0xff8000. Alpha goes from 0 to
 * 1.
 */
const pen = ({ r, g, b, a }: Color) => ({ color: (r << 16) | (g << 8) | b, alpha: a / 255 });

/** Draws the recorded steps into a new object of the graphics library. */
export function sketch({ steps }: Drawing, into = new Sketch()): Sketch {
  into.clear();
  let isDrawn = false;
  for (const step of steps) {
    const ends = step.kind === 'fill' || step.kind === 'stroke';
    // A fill and a stroke in a row share one path; the first path step after them starts a new
    // one, or the old shape would be painted again.
    if (isDrawn && !ends) into.beginPath();
    isDrawn = ends;
    draw(into, step);
  }
  return into;
}

function draw(into: Sketch, step: DrawingStep): void {
  switch (step.kind) {
    case 'move':
      into.moveTo(step.x, step.y);
      break;
    case 'line':
      into.lineTo(step.x, step.y);
      break;
    case 'curve':
      into.bezierCurveTo(...step.points);
      break;
    case 'rect':
      into.rect(step.x, step.y, step.width, step.height);
      break;
    case 'circle':
      into.circle(step.x, step.y, step.radius);
      break;
    case 'close':
      into.closePath();
      break;
    case 'fill':
      into.fill(pen(step.color));
      break;
    case 'stroke':
      into.stroke({ ...pen(step.color), width: step.width });
  }
}

paintWith(Graphics, (graphics, view) => {
  view.take(0);
  const { a } = graphics.tint;
  const drawn = sketch(graphics.drawing, view.inner instanceof Sketch ? view.inner : new Sketch());
  drawn.tint = pen(graphics.tint).color;
  drawn.alpha = a / 255;
  view.setInner(drawn);
});
