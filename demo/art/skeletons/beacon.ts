/*
 * Draws a station with a turning ring and a pulsing light as parts of one picture, and describes
 * two four-second animations over them. Both animations move the same bones and slots; they differ
 * only in the attachments they name, cold or warm, and in how bright the light is. The station
 * itself is never keyed: its slot carries its own attachment, while the light and the ring have
 * none until an animation sets one.
 */
import type { AnimationFile } from '@/engine/skeleton/data';
import { lighten } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { circle, polygon, ring } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade } from './effect';
import { sheet } from './sheet';

const [COLD, WARM] = ['#5aa8ff', '#ffc04a'];
const LONG = 4;

/** Its ring turns, and its light comes and goes. */
const shine = (light: string, dim: number): AnimationFile => ({
  duration: LONG,
  bones: {
    ring: {
      rotate: [
        [0, 0],
        [LONG, -360],
      ],
    },
  },
  slots: {
    light: fade(light, [0, dim], [LONG / 2, dim + 0.3], [LONG, dim]),
    ring: { attachment: [[0, `${light}Ring`]] },
  },
});

/** A game server as a station among the stars; the second animation is for the player's own. */
export function beaconSkeleton(): DrawnSkeleton {
  const ink = new Ink();
  // The outer ring is dashed because a plain circle would look the same at any angle and its
  // turning could not be seen.
  const turning = (color: string): string =>
    ring(0, 0, 44, color, 3, 'stroke-dasharray="40 14"') + ring(0, 0, 38, lighten(color, 0.5), 1);
  const { picture, ...parts } = sheet(
    [
      { name: 'cold', svg: circle(0, 0, 60, ink.glow(COLD, 0.8)) },
      { name: 'warm', svg: circle(0, 0, 60, ink.glow(WARM, 1)) },
      { name: 'coldRing', svg: turning(COLD) },
      { name: 'warmRing', svg: turning(WARM) },
      {
        name: 'station',
        svg:
          plate(polygon(0, 0, 28, 6), ink.tone('#6d86a4'), 4) +
          plate(polygon(0, 0, 17, 6, 0), ink.tone('#a9c2dc'), 3) +
          circle(0, 0, 7, '#eaf7ff'),
      },
    ],
    ink.defs,
    1.5,
  );
  const bones = [{ name: 'root' }, { name: 'ring', parent: 'root' }];
  const slots = [
    { name: 'light', bone: 'root', blend: 'add' as const },
    { name: 'ring', bone: 'ring' },
    { name: 'station', bone: 'root', attachment: 'station' },
  ];
  // The light goes from alpha 0.4 to 0.7 and back for skill0, and from 0.7 to 1 and back for
  // skill1. A dim above 0.7 would push the middle key past full alpha.
  return {
    file: { ...parts, bones, slots, animations: { skill0: shine('cold', 0.4), skill1: shine('warm', 0.7) } },
    picture,
  };
}
