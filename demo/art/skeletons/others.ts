/*
 * Builds skeletons in code: SVG pieces are drawn about their joints, then bones, slots and timed
 * keys move them. In each builder `sheet` packs the pieces into one picture and returns the
 * regions and attachments that are spread into the skeleton's file. An attachment named in a slot
 * or key therefore has to match the name of a piece given to `sheet`. The builders hold no common
 * state, so each can be changed alone.
 */
import type { AnimationFile, SkeletonFile } from '@/engine/skeleton/data';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, glow, line, shape } from '../draw/svg';
import { pilot, suitOf } from '../pictures/people';
import { ship } from '../pictures/ships';
import { cues, fade, named } from './effect';
import { sheet } from './sheet';

type Drawn = { file: Omit<SkeletonFile, 'image'>; picture: string };

/** A carrier that hangs in space, with burning engines and two guns that fire. */
export function shipSkeleton(id: string): Drawn {
  const s = ship(id);
  const { picture, ...parts } = sheet(
    [
      { name: 'hull', svg: s.hull },
      { name: 'gun', svg: s.turret },
      { name: 'flames', svg: s.flames },
      { name: 'flash', svg: ellipse(26, 0, 42, 12, s.light, 'opacity=".6"') + shape([0, -4, 66, 0, 0, 4], '#fff') },
    ],
    s.defs,
    1,
  );
  // Starts and ends on the same values, so a repeat shows no jump. The flames need an even number
  // of steps for this: keys 0 and 6 both give 0.9, and with `long` at 3 the keys lie half a second
  // apart.
  const float = (long: number): AnimationFile => ({
    duration: long,
    bones: {
      hull: {
        translate: [
          [0, 0, 0, 'smooth'],
          [long / 2, 0, 7, 'smooth'],
          [long, 0, 0],
        ],
        rotate: [
          [0, 0, 'smooth'],
          [long / 2, 0.8, 'smooth'],
          [long, 0],
        ],
      },
      flames: { scale: [0, 1, 2, 3, 4, 5, 6].map((i) => [(i * long) / 6, i % 2 ? 1.25 : 0.9, 1]) },
    },
  });
  // The guns are raised from 0.3 to 1.1, which spans all four flashes. These take turns without
  // overlap: shot1 from 0.45 to 0.58, shot2 from 0.6 to 0.73, then both again 0.3 later. The hull
  // is thrown back by 0.5, just after the first flash.
  const volley: AnimationFile = {
    duration: 1.5,
    bones: {
      hull: {
        translate: [
          [0, 0, 0, 'smooth'],
          [0.4, 12, 2, 'out'],
          [0.5, -10, 0, 'smooth'],
          [1.5, 0, 0],
        ],
      },
      gun1: {
        rotate: [
          [0, 0, 'smooth'],
          [0.3, 6],
          [1.1, 6, 'smooth'],
          [1.5, 0],
        ],
      },
      gun2: {
        rotate: [
          [0, 0, 'smooth'],
          [0.3, 6],
          [1.1, 6, 'smooth'],
          [1.5, 0],
        ],
      },
    },
    slots: {
      shot1: {
        attachment: [
          [0.45, 'flash'],
          [0.58, null],
          [0.75, 'flash'],
          [0.88, null],
        ],
      },
      shot2: {
        attachment: [
          [0.6, 'flash'],
          [0.73, null],
          [0.9, 'flash'],
          [1.03, null],
        ],
      },
    },
    events: [[0.45, 'sound', 'battle_blast'], ...cues(1.5)],
  };
  // The flash bones hang from the guns and so follow their turning. Mind the names: shot1 sits on
  // `qiangkou1` at gun1, shot2 on `qiangkou` at gun2.
  return {
    file: {
      ...parts,
      bones: [
        { name: 'root' },
        { name: 'crosshair', parent: 'root', x: 400, y: 60 },
        { name: 'hull', parent: 'root' },
        { name: 'flames', parent: 'hull', x: -222 },
        { name: 'gun1', parent: 'hull', x: -150, y: 62 },
        { name: 'gun2', parent: 'hull', x: 86, y: 56 },
        { name: 'qiangkou', parent: 'gun2', x: 74 },
        { name: 'qiangkou1', parent: 'gun1', x: 74 },
      ],
      slots: [
        { name: 'flames', bone: 'flames', attachment: 'flames', blend: 'add' },
        { name: 'hull', bone: 'hull', attachment: 'hull' },
        { name: 'gun1', bone: 'gun1', attachment: 'gun' },
        { name: 'gun2', bone: 'gun2', attachment: 'gun' },
        { name: 'shot1', bone: 'qiangkou1', blend: 'add' },
        { name: 'shot2', bone: 'qiangkou', blend: 'add' },
      ],
      animations: named(volley, float(3)),
    },
    picture,
  };
}

/** A pilot who leans into the picture for a moment. */
export function pilotSkeleton(id: string): Drawn {
  const ink = new Ink();
  const { picture, ...parts } = sheet(
    [{ name: 'pilot', svg: pilot(ink, random(id), suitOf(Number(id))) }],
    ink.defs,
    1,
  );
  // The last two hex digits of a colour are its alpha. The pilot is opaque at 0.18, shortly before
  // he comes to rest at 0.22, and fades only from 1.15, when he is already sliding out.
  const enter: AnimationFile = {
    duration: 1.4,
    bones: {
      pilot: {
        translate: [
          [0, -160, -10, 'out'],
          [0.22, 0, 0],
          [1.1, 14, 0, 'in'],
          [1.4, 60, 0],
        ],
      },
    },
    slots: {
      pilot: {
        color: [
          [0, 'ffffff00'],
          [0.18, 'ffffffff'],
          [1.15, 'ffffffff'],
          [1.4, 'ffffff00'],
        ],
      },
    },
    events: cues(1.4),
  };
  const stay: AnimationFile = {
    duration: 3,
    bones: {
      pilot: {
        translate: [
          [0, 0, 0, 'smooth'],
          [1.5, 0, 5, 'smooth'],
          [3, 0, 0],
        ],
      },
    },
  };
  // The root doubles all below it, so the 160 units that the pilot slides in count as 320 outside.
  return {
    file: {
      ...parts,
      bones: [
        { name: 'root', scaleX: 2, scaleY: 2 },
        { name: 'pilot', parent: 'root' },
      ],
      slots: [{ name: 'pilot', bone: 'pilot', attachment: 'pilot' }],
      animations: named(enter, stay),
    },
    picture,
  };
}

/** A rocket that flies to the right for as long as it is shown. */
export function missileSkeleton(name: string): Drawn {
  const ink = new Ink();
  // The name seeds the choice: a draw of 0.6 gives floor(2.4) = 2, the third colour.
  const hue = ['#5fd8ea', '#ffb45a', '#b48cff', '#ff7a5a'][Math.floor(random(name)() * 4)];
  const { picture, ...parts } = sheet(
    [
      {
        name: 'rocket',
        svg:
          plate([-26, -6, 14, -7, 28, 0, 14, 7, -26, 6], ink.tone('#d5dee6'), 2) +
          plate([-30, -14, -18, -6, -8, -6, -22, -14], ink.tone(hue), 1.4) +
          plate([-22, 14, -8, 6, -18, 6, -30, 14], ink.tone(hue), 1.4),
      },
      { name: 'fire', svg: ellipse(-30, 0, 34, 8, hue, 'opacity=".55"') + ellipse(-14, 0, 18, 4.4, '#fff') },
    ],
    ink.defs,
    1,
  );
  // Only the flame has keys, since the rocket sits on the unmoved root. First and last key agree,
  // which closes the flicker.
  const fly: AnimationFile = {
    duration: 0.4,
    bones: {
      fire: {
        scale: [
          [0, 0.8, 1],
          [0.1, 1.4, 0.9],
          [0.2, 0.9, 1.1],
          [0.3, 1.3, 0.9],
          [0.4, 0.8, 1],
        ],
      },
    },
  };
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, { name: 'fire', parent: 'root', x: -26 }],
      slots: [
        { name: 'fire', bone: 'fire', attachment: 'fire', blend: 'add' },
        { name: 'rocket', bone: 'root', attachment: 'rocket' },
      ],
      animations: named(fly, fly),
    },
    picture,
  };
}

/** A beam from the bow of a ship across the field. */
export function beamSkeleton(): Drawn {
  const { picture, ...parts } = sheet(
    [
      { name: 'beam', svg: ellipse(0, 0, 130, 20, '#5fdcf0', 'opacity=".5"') + ellipse(0, 0, 128, 7, '#fff') },
      { name: 'spot', svg: circle(0, 0, 90, 'url(#lit)') },
    ],
    glow('lit', '#5fdcf0'),
    1,
  );
  const long = 1.1;
  const light = (name: string) => fade(name, [0.3, 0], [0.4, 1], [0.85, 1], [long, 0]);
  // The beam is thickest at 0.45 and 0.75, the times of the first hit and of `hit_end`, so these
  // keys and events have to move together. The values 0.4, 0.3 and 0.3 of the three hit events add
  // up to 1.
  const fire: AnimationFile = {
    duration: long,
    bones: {
      beam: {
        scale: [
          [0.3, 0.1, 0.3, 'out'],
          [0.45, 5, 1.4],
          [0.6, 5, 0.9],
          [0.75, 5, 1.5],
          [long, 5, 0.2],
        ],
      },
      spot: {
        scale: [
          [0.4, 0.3, 0.3, 'out'],
          [0.6, 2.2, 1.4],
          [long, 1.6, 1],
        ],
      },
    },
    slots: { beam: light('beam'), spot: light('spot') },
    events: [
      [0.45, 'sound', 'battle_blast'],
      [0.45, 'hit', '0.4'],
      [0.6, 'hit', '0.3'],
      [0.75, 'hit_end', '0.3'],
      [0.75, 'shake2', '10,4,12'],
    ],
  };
  // The beam's half length of 130 is stretched by 5 to 650, so about x = 1500 it reaches from 850
  // to 2150. The spot at 2100 thus lies just inside its far end.
  return {
    file: {
      ...parts,
      bones: [
        { name: 'root' },
        { name: 'beam', parent: 'root', x: 1500, y: -60 },
        { name: 'spot', parent: 'root', x: 2100, y: -60 },
      ],
      slots: [
        { name: 'beam', bone: 'beam', blend: 'add' },
        { name: 'spot', bone: 'spot', blend: 'add' },
      ],
      animations: named(fire, fire),
    },
    picture,
  };
}

/** The shield over a whole side: its shell before the units, or the ring on the ground behind them. */
export function domeSkeleton(name: string): Drawn {
  const light = '#5fdcf0';
  // Half an ellipse in 25 points, 7.5 degrees apart, from (-r, 0) over the top at (0, -height) to
  // (r, 0). Up is negative here, as in all drawings.
  const arc = (r: number, height: number): number[] =>
    Array.from({ length: 25 }, (_, i) => (Math.PI * i) / 24).flatMap((angle) => [
      -r * Math.cos(angle),
      -height * Math.sin(angle),
    ]);
  const shell =
    shape(arc(150, 128), 'url(#lit)', 'opacity=".5"') +
    line(arc(150, 128), light, 2.4, 'opacity=".9"') +
    [50, 100].map((r) => line(arc(r, 126), light, 1, 'opacity=".35"')).join('');
  // The outline is written without cx and cy, so `bounds` does not match it. The filled ellipse of
  // equal size gives the box, and the margin in `sheet` takes the 1.2 units of stroke outside it.
  const ground =
    ellipse(0, 0, 150, 34, 'url(#lit)', 'opacity=".5"') +
    `<ellipse rx="150" ry="34" fill="none" stroke="${light}" stroke-width="2.4"/>`;
  const { picture, ...parts } = sheet(
    [{ name: 'dome', svg: name.endsWith('up') ? shell : ground }],
    glow('lit', light),
    1,
  );
  const grow = 0.5;
  const start: AnimationFile = {
    duration: grow,
    bones: {
      dome: {
        scale: [
          [0, 0.4, 0.1, 'out'],
          [grow, 2.1, 2.1],
        ],
      },
    },
    slots: { dome: fade('dome', [0, 0], [grow, 1]) },
  };
  // Takes over where `start` ends, at scale 2.1 and full light. The single scale key keeps that
  // size, so both numbers have to change together.
  const loop: AnimationFile = {
    duration: 2,
    bones: { dome: { scale: [[0, 2.1, 2.1]] } },
    slots: { dome: fade('dome', [0, 1], [1, 0.6], [2, 1]) },
  };
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, { name: 'dome', parent: 'root' }],
      slots: [{ name: 'dome', bone: 'dome', blend: 'add' }],
      animations: { start, loop },
    },
    picture,
  };
}
