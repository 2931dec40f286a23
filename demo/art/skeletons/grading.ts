/*
 * Builds four animations of one shape, in which rings spin up around a growing light and a wave
 * breaks out near the end. They differ only in length, and the moment of the burst and the amount
 * of turning are derived from it. Glow, outer ring, inner ring and wave each have a bone and a
 * slot of the same name, but the wave shows the inner ring's picture a second time.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { circle, ellipse, glow, polygon, ring, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade } from './effect';
import { sheet } from './sheet';

const LIGHT = '#6fe9f5';
/** The better the grade, the longer it is awaited. */
const LONG = { skill0: 2.333, skill1: 3, skill2: 4, skill3: 5 };

/** Rings turn faster and faster around a light that grows, and burst a second before the end. */
function awaiting(long: number): AnimationFile {
  // Gives 1.333 seconds for skill0 and 4 for skill3. The turning grows with it: in skill3 the
  // inner ring makes four full turns and the outer one goes 880 degrees the other way. The burst
  // must come later than 0.5, or the outer ring's fade keys would be out of order.
  const burst = long - 1;
  return {
    duration: long,
    bones: {
      glow: {
        scale: [
          [0, 0.3, 0.3, 'in'],
          [burst, 1.2, 1.2, 'out'],
          [burst + 0.25, 3, 3],
        ],
      },
      inner: {
        rotate: [
          [0, 0, 'in'],
          [long, -360 * burst],
        ],
      },
      outer: {
        rotate: [
          [0, 0, 'in'],
          [long, 220 * burst],
        ],
      },
      wave: {
        scale: [
          [burst, 0.4, 0.4, 'out'],
          [burst + 0.7, 3, 3],
        ],
      },
    },
    slots: {
      glow: fade('glow', [0, 0], [burst, 0.9], [burst + 0.1, 1], [long, 0]),
      inner: fade('inner', [0, 0], [0.3, 0.9], [burst, 1], [long, 0]),
      outer: fade('outer', [0, 0], [0.5, 0.6], [burst, 1], [long, 0]),
      wave: fade('inner', [0, 0], [burst - 0.01, 0], [burst, 1], [burst + 0.7, 0]),
    },
  };
}

export function gradingSkeleton(): DrawnSkeleton {
  // Six dots sit on the outer ring's radius of 176, one every 60 degrees; the one at 60 lies at
  // about (88, 152).
  const teeth = [0, 60, 120, 180, 240, 300].map((angle) => {
    const [x, y] = [Math.cos((angle * Math.PI) / 180) * 176, Math.sin((angle * Math.PI) / 180) * 176];
    return ellipse(x, y, 9, 9, '#ffffff');
  });
  const { picture, ...parts } = sheet(
    [
      { name: 'glow', svg: circle(0, 0, 150, 'url(#lit)') },
      { name: 'inner', svg: ring(0, 0, 128, LIGHT, 4) + shape(polygon(0, 0, 116, 3, -90), LIGHT, 'opacity=".14"') },
      { name: 'outer', svg: ring(0, 0, 176, LIGHT, 2, 'stroke-dasharray="40 14"') + teeth.join('') },
    ],
    glow('lit', LIGHT),
    1,
  );
  // The wave is listed although no part is drawn under that name, because it needs its own bone to
  // spread while the inner ring turns.
  const names = ['glow', 'outer', 'inner', 'wave'];
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, ...names.map((name) => ({ name, parent: 'root' }))],
      slots: names.map((name) => ({ name, bone: name, blend: 'add' as const })),
      animations: Object.fromEntries(Object.entries(LONG).map(([name, long]) => [name, awaiting(long)])),
    },
    picture,
  };
}
