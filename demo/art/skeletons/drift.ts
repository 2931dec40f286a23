/*
 * Scatters sixteen copies of one small light over a square map and lets each drift for ten seconds
 * along its own straight path. Each mote has a bone for its place and a slot of the same name for
 * its light. The random numbers are seeded with the skeleton's name, so a name gives the same
 * pattern each time.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { between, random } from '../draw/random';
import { ellipse } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade, named } from './effect';
import { sheet } from './sheet';

const MOTES = 16;
const LONG = 10;
/** How far from the middle of a map they are found. */
const FAR = 700;

/** Small lights that drift over a map, each for itself and without an end. */
export function driftSkeleton(name: string): DrawnSkeleton {
  const r = random(`drift ${name}`);
  // The values are drawn in this order from one generator, so adding or swapping a draw changes
  // the whole pattern. The brightest moment falls between seconds 2 and 8, safely inside the first
  // and last fade keys.
  const motes = Array.from({ length: MOTES }, (_, i) => ({
    name: `mote${i}`,
    x: between(-FAR, FAR, r),
    y: between(-FAR, FAR, r),
    away: [between(-90, 90, r), between(-90, 90, r)] as const,
    brightest: between(0.2, 0.8, r) * LONG,
  }));
  const light = [9, 5, 2].map((radius) => ellipse(0, 0, radius, radius, '#bfe9ff', 'opacity=".3"')).join('');
  const { picture, ...parts } = sheet([{ name: 'mote', svg: light }], '', 1);
  // A mote ends up to 90 away on each axis from where it began. It is dark at both ends, so the
  // jump back is not seen when the animation repeats.
  const drift: AnimationFile = {
    duration: LONG,
    bones: Object.fromEntries(
      motes.map(({ name, away: [x, y] }) => [
        name,
        {
          translate: [
            [0, 0, 0],
            [LONG, x, y],
          ],
        },
      ]),
    ),
    slots: Object.fromEntries(
      motes.map(({ name, brightest }) => [name, fade('mote', [0, 0], [brightest, 0.9], [LONG, 0])]),
    ),
  };
  const bones = [{ name: 'root' }, ...motes.map(({ name, x, y }) => ({ name, parent: 'root', x, y }))];
  const slots = motes.map(({ name }) => ({ name, bone: name, blend: 'add' as const }));
  return { file: { ...parts, bones, slots, animations: named(drift, drift) }, picture };
}
