/*
 * Builds the scenery of a battle as one model: ground, markings, a painted sky and what stands
 * around the field. The name picks the land and starts the random numbers. One generator runs
 * through ground, sky and sides in that order, so an extra draw in one of them changes all that is
 * drawn after it. Built land gets level slabs, towers and crates; other land gets uneven ground
 * and rocks.
 */
import { darken, lighten, mix } from '../draw/color';
import { type Land, landOf } from '../draw/lands';
import { between, pick, type Random, random } from '../draw/random';
import { gltf } from './gltf';
import { Solid, type Vec } from './solid';

/**
 * The viewer is on the side of positive z. The spans of 72 and 51 are both multiples of the step
 * in ground(), so the tiles end exactly at these edges.
 */
const [LEFT, RIGHT, NEAR, FAR] = [-36, 36, 11, -40];
/** Where the two teams meet. */
const MIDDLE = 4;

/** The ground of a battle around the origin, seen from the front; its far side closes with a sky. */
export function mapModel(name: string): string {
  const r = random(`map ${name}`);
  const land = landOf(name);
  const parts = [
    { name: 'map' },
    { name: 'ground', parent: 'map', body: ground(land, r), lamps: markings() },
    { name: 'sky', parent: 'map', sky: sky(land, r) },
    { name: 'sides', parent: 'map', ...(land.built ? buildings(land, r) : rocks(land, r)) },
  ];
  return gltf(parts, {}, land.light);
}

/** Slabs of a landing field, or land that rises towards the sides. */
function ground(land: Land, r: Random): Solid {
  const out = new Solid();
  const step = 3;
  // Corners in a row, one more than the tiles: 72 / 3 + 1 = 25. The heights lie row by row from
  // the far side, and the tiles find their corners by this width.
  const columns = (RIGHT - LEFT) / step + 1;
  const heights: number[] = [];
  for (let z = FAR; z <= NEAR; z += step) {
    for (let x = LEFT; x <= RIGHT; x += step) {
      // The ground stays level where x is within 9 of the centre and z is at least -6, which keeps
      // the markings above it. Beyond that the possible height grows: at x = 12 and z = 2 it is up
      // to 3 * 0.16 = 0.48, and it stops at 1.3.
      const away = Math.max(0, Math.abs(x) - 9, -z - 6);
      heights.push(land.built ? 0 : r() * Math.min(1.3, away * 0.16));
    }
  }
  const gap = land.built ? 0.04 : 0;
  for (let row = 0; FAR + (row + 1) * step <= NEAR; row++) {
    for (let column = 0; column < columns - 1; column++) {
      const away = Math.hypot(LEFT + (column + 0.5) * step, FAR + (row + 0.5) * step - MIDDLE);
      // The ground is brightest where the fight is.
      const color = darken(mix(land.ground, land.rock, r() * 0.26), Math.min(0.5, 0.1 + away * 0.022));
      // dx and dz are 0 or 1. The last factor is then 1 or -1, which pulls each corner inwards by
      // the gap and leaves a seam of 0.08 between two slabs.
      const corner = (dx: number, dz: number): Vec => [
        LEFT + (column + dx) * step + gap * (1 - 2 * dx),
        heights[(row + dz) * columns + column + dx],
        FAR + (row + dz) * step + gap * (1 - 2 * dz),
      ];
      // Two triangles share the diagonal from near left to far right. Their corners run
      // counterclockwise as seen from above, which is the front of a face in glTF.
      out.face(color, [corner(0, 1), corner(1, 1), corner(1, 0)]);
      out.face(land.built ? color : mix(color, land.rock, r() * 0.2), [corner(0, 1), corner(1, 0), corner(0, 0)]);
    }
  }
  // A dark sheet just below the slabs, so that the seams show a floor and not a hole.
  if (land.built)
    out.face(darken(land.ground, 0.6), [
      [LEFT, -0.04, NEAR],
      [RIGHT, -0.04, NEAR],
      [RIGHT, -0.04, FAR],
      [LEFT, -0.04, FAR],
    ]);
  return out;
}

/** Thin lines of light that frame the field of the fight. */
function markings(): Solid {
  const out = new Solid();
  // Raised by 0.01 so that the lines don't flicker against the level ground. White is of no
  // account here: gltf() leaves out the colours of lamps and uses the light of the land.
  const strip = (x: number, z: number, w: number, d: number) =>
    out.face('#ffffff', [
      [x, 0.01, z + d],
      [x + w, 0.01, z + d],
      [x + w, 0.01, z],
      [x, 0.01, z],
    ]);
  for (const side of [-1, 1]) {
    strip(side * 7.6 - 0.03, 1.6, 0.06, 4.6);
    // The short bars point inwards on both sides: from 6.4 to 7.6 on the right, from -7.6 to -6.4
    // on the left.
    strip(side * 7.6 - (side > 0 ? 1.2 : 0), 1.6, 1.2, 0.06);
    strip(side * 7.6 - (side > 0 ? 1.2 : 0), 6.14, 1.2, 0.06);
  }
  // Radii, then a range of steps of 7.5 degrees: 48 make the full ring, and the two short arcs of
  // 45 degrees lie opposite each other.
  for (const [inner, outer, from, to] of [
    [1.5, 1.54, 0, 48],
    [1.66, 1.8, 3, 9],
    [1.66, 1.8, 27, 33],
  ] as const) {
    for (let i = from; i < to; i++) {
      const at = (radius: number, step: number): Vec => {
        const angle = (step * Math.PI) / 24;
        return [Math.cos(angle) * radius, 0.01, MIDDLE - Math.sin(angle) * radius];
      };
      out.face('#ffffff', [at(inner, i), at(outer, i), at(outer, i + 1), at(inner, i + 1)]);
    }
  }
  return out;
}

function sky({ sky: [top, middle, horizon], light }: Land, r: Random): Solid {
  const out = new Solid();
  // The colours go with the corners, two low and two high. Each band starts with the colour in
  // which the one below it ends, so no edge shows between them.
  const wall = (low: number, high: number, from: string, to: string) =>
    out.face(
      [from, from, to, to],
      [
        [-64, low, FAR],
        [64, low, FAR],
        [64, high, FAR],
        [-64, high, FAR],
      ],
    );
  wall(-4, 7, horizon, mix(middle, horizon, 0.45));
  wall(7, 18, mix(middle, horizon, 0.45), middle);
  wall(18, 44, middle, top);
  for (let i = 0; i < 90; i++) {
    // Stars stand 0.2 before the wall and the planet 0.4, so the planet hides those behind it.
    const [x, y, s] = [between(-60, 60, r), between(9, 40, r), between(0.04, 0.11, r)];
    out.face('#dcebf7', [
      [x - s, y, FAR + 0.2],
      [x, y - s, FAR + 0.2],
      [x + s, y, FAR + 0.2],
      [x, y + s, FAR + 0.2],
    ]);
  }
  // A planet, lit from the left like everything else.
  const [px, py, size] = [between(-24, 24, r), between(9, 12, r), between(2.4, 4.6, r)];
  const body = mix(horizon, '#8fa3b8', 0.4);
  const rim = (angle: number): Vec => [px + Math.cos(angle) * size, py + Math.sin(angle) * size, FAR + 0.4];
  // Brightest at 2.4 radians, the upper left. The cut at 0 matters, for a negative number to the
  // power of 0.7 would be NaN.
  const tone = (angle: number) =>
    mix(mix(middle, top, 0.4), lighten(mix(body, light, 0.2), 0.2), Math.max(0, Math.cos(angle - 2.4)) ** 0.7);
  for (let i = 0; i < 32; i++) {
    const [a, b] = [(i * Math.PI) / 16, ((i + 1) * Math.PI) / 16];
    out.face([mix(middle, body, 0.5), tone(a), tone(b)], [[px, py, FAR + 0.4], rim(a), rim(b)]);
  }
  return out;
}

function rocks(land: Land, r: Random): { body: Solid } {
  const body = new Solid();
  const rock = (x: number, z: number, w: number, h: number, color: string) =>
    body.block(color, {
      at: [x, -0.3, z],
      size: [w, h, w * between(0.6, 1, r)],
      taper: between(0.25, 0.6, r),
      lean: [between(-1, 1, r) * w * 0.14, 0],
      cut: between(0.14, 0.3, r),
    });
  // Two rows close the view. The far one is mixed more with the horizon colour, 0.55 against 0.22,
  // which makes it look further away.
  for (let i = 0; i < 26; i++)
    rock(
      -60 + i * 4.7,
      FAR + between(2, 6, r),
      between(5, 11, r),
      between(2, 6.5, r),
      mix(land.rock, land.sky[2], 0.55),
    );
  for (let i = 0; i < 16; i++)
    rock(-44 + i * 5.8, between(-26, -18, r), between(2, 6, r), between(1, 5, r), mix(land.rock, land.sky[2], 0.22));
  for (let i = 0; i < 30; i++) {
    // Odd and even turns take opposite sides, and the centres keep 8.5 or more from the middle,
    // outside the frame at 7.6.
    const x = between(8.5, 26, r) * (i % 2 ? 1 : -1);
    const size = between(0.2, 1.4, r);
    rock(x, between(-12, 6, r), size, size * between(0.5, 1.2, r), mix(land.rock, land.ground, r() * 0.5));
  }
  return { body };
}

function buildings(land: Land, r: Random): { body: Solid; lamps: Solid } {
  const [body, lamps] = [new Solid(), new Solid()];
  const tower = (x: number, z: number, w: number, h: number, haze: number) => {
    const color = mix(mix(land.rock, '#2b3a4b', 0.4), land.sky[2], haze);
    body.block(color, { at: [x, -0.2, z], size: [w, h, w], taper: between(0.7, 1, r), cut: 0.1 });
    body.block(lighten(color, 0.08), { at: [x, h - 0.3, z], size: [w * 0.5, h * 0.2, w * 0.5], taper: 0.6 });
    // One possible window for each storey, lit about half the time. A tower 4.4 high has storeys
    // at 1, 2.1 and 3.2; one of 2 or less has none.
    for (let y = 1; y < h - 1; y += 1.1) {
      const half = w * between(0.1, 0.3, r);
      // Slightly before the wall, so that the window isn't buried in it.
      const front = z + w / 2 + 0.02;
      if (r() < 0.5)
        lamps.face('#ffffff', [
          [x - half, y, front],
          [x + half, y, front],
          [x + half, y + 0.1, front],
          [x - half, y + 0.1, front],
        ]);
    }
  };
  for (let i = 0; i < 22; i++)
    tower(-50 + i * 4.8, FAR + between(3, 7, r), between(2.4, 4.4, r), between(2, 9, r), 0.42);
  for (let i = 0; i < 12; i++) tower(-36 + i * 6.5, between(-27, -21, r), between(2, 4, r), between(1, 4.4, r), 0.14);
  // Crates and lamp posts beside the field.
  for (let i = 0; i < 16; i++) {
    const x = between(9.5, 18, r) * (i % 2 ? 1 : -1);
    const z = between(-12, 3, r);
    const crate = pick(['#4d6680', '#8a5f3e', '#56706a', '#5c6270'], r);
    body.block(crate, { at: [x, 0, z], size: [2.2, 1, 1.1], cut: 0.04 });
    // The second crate starts at 1, the height of the first.
    if (r() < 0.4) body.block(lighten(crate, 0.1), { at: [x + 0.2, 1, z], size: [2, 0.9, 1], cut: 0.04 });
  }
  for (const x of [-8.6, 8.6]) {
    for (const z of [-9, -4, 1]) {
      body.block('#2d3a48', { at: [x, 0, z], size: [0.2, 2.6, 0.2], taper: 0.6 });
      lamps.block('#ffffff', { at: [x, 2.6, z], size: [0.5, 0.08, 0.16], cut: 0 });
    }
  }
  return { body, lamps };
}
