import type { AnimationFile, SkeletonFile } from '@/engine/skeleton/data';
import { pick, random } from '../draw/random';
import { shape } from '../draw/svg';
import { cues, fade, named } from './effect';
import { sheet } from './sheet';

const COLORS = ['#2f8fd8', '#8a5cf0', '#d8843a', '#2fb0a0'];
const LONG = 1.1;

/** What rushes in: its picture, how high it lies, where it comes to rest and how thick it is. */
type Streak = readonly [picture: string, y: number, x: number, thick: number];
const BAND: readonly Streak[] = [['band', 0, 0, 1]];
const RAYS: readonly Streak[] = [
  ['ray', 66, -60, 1.4],
  ['ray', 40, 40, 0.7],
  ['ray', -44, -10, 0.8],
  ['ray', -68, 70, 1.6],
];

const slanted = (length: number, height: number): number[] => {
  const lean = height * 0.35;
  const [x, y] = [length / 2, height / 2];
  return [-x + lean, -y, x + lean, -y, x - lean, y, -x - lean, y];
};

/**
 * Light that rushes in from the left and stands for a moment, behind whoever shows there or, in names with "01" at one
 * end, as rays over that.
 */
export function streakSkeleton(name: string): { file: Omit<SkeletonFile, 'image'>; picture: string } {
  const color = pick(COLORS, random(`streak ${name.replace(/\d/g, '')}`));
  const streaks = /^0001|_01$/.test(name) ? RAYS : BAND;
  const { picture, ...parts } = sheet(
    [
      { name: 'band', svg: shape(slanted(620, 150), '#0a1626', 'opacity=".82"') + shape(slanted(620, 118), color) },
      { name: 'ray', svg: shape(slanted(420, 4), '#fff') },
    ],
    '',
    1,
  );
  const each = <T>(build: (streak: Streak, i: number) => T): Record<string, T> =>
    Object.fromEntries(streaks.map((streak, i) => [`streak${i}`, build(streak, i)]));
  const rush: AnimationFile = {
    duration: LONG,
    bones: each(([, , x, thick], i) => ({
      translate: [
        [0, -900, 0, 'out'],
        [0.16 + 0.04 * i, x, 0],
        [LONG, x + 60, 0],
      ],
      scale: [[0, 1, thick]],
    })),
    slots: each(([shown]) => fade(shown, [0, 0.9], [0.8, 0.9], [LONG, 0])),
    events: cues(LONG),
  };
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, ...streaks.map(([, y], i) => ({ name: `streak${i}`, parent: 'root', y }))],
      slots: streaks.map((_, i) => ({ name: `streak${i}`, bone: `streak${i}` })),
      animations: named(rush, rush),
    },
    picture,
  };
}
