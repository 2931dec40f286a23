/*
 * Paints wide backgrounds, single planets and star maps as SVG text. A background's name selects a
 * scene function, which gets a fresh Ink, the random source and a mood, and returns its layers
 * joined from far to near; the gradients gathered in the Ink travel beside that body into the
 * final picture. Scenes share helpers for sky, stars, planets and ridges. As one random source
 * runs through a whole scene, adding, removing or moving a draw changes what is drawn after it.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { landOf } from '../draw/lands';
import { between, pick, type Random, random } from '../draw/random';
import { circle, ellipse, group, line, n, picture, rect, ring, shape } from '../draw/svg';
import { figure, stand } from '../mecha/figure';

/** Backgrounds are a little wider than the widest window shows. */
const W = 1560;
/**
 * The scene functions place things in these fixed units, and jigsaw.ts repeats both numbers to cut
 * its pieces, so they have to change together.
 */
const H = 720;

interface Mood {
  /** From the zenith to the horizon. */
  sky: readonly [string, string, string];
  /**
   * The accent for glows, windows, lamps and lit edges; scenes mix further tones from it and the
   * sky.
   */
  light: string;
}

/**
 * starMap selects by position, so inserting or reordering moods changes the sky of existing kinds.
 */
const MOODS: readonly Mood[] = [
  { sky: ['#070d18', '#12283f', '#2f6a86'], light: '#5fd8ea' },
  { sky: ['#080f1c', '#17304e', '#4a7ba6'], light: '#8fc8ff' },
  { sky: ['#080c1a', '#1d2546', '#5b5a90'], light: '#a9b0ff' },
  { sky: ['#0a0e18', '#232a3e', '#94665a'], light: '#ffbe8c' },
  { sky: ['#07101a', '#15303c', '#3d7c84'], light: '#7ce6dc' },
];

/** All stars of one size are one path. */
function stars(r: Random, count: number, depth: number): string {
  // The shares add up to 1: a count of 320 gives 240 small, 64 middle and 16 large stars.
  let out = '';
  for (const [size, share, opacity] of [
    [1.4, 0.75, 0.55],
    [2.2, 0.2, 0.8],
    [3.2, 0.05, 0.95],
  ] as const) {
    let d = '';
    // A stroke of 0.1 with round caps shows as a dot as wide as the stroke. Multiplying two draws
    // crowds the stars towards the top: their mean height is a quarter of depth, not half.
    for (let i = 0; i < count * share; i++) d += `M${Math.floor(r() * W)} ${Math.floor(r() * r() * depth)}h.1`;
    out += `<path d="${d}" stroke="#dcebf7" stroke-width="${size}" stroke-linecap="round" opacity="${opacity}"/>`;
  }
  return out;
}

function planet(ink: Ink, x: number, y: number, size: number, color: string, light: string): string {
  // The blend runs from the upper left to the lower right, so the far side sinks into near black.
  // The rim ring below follows almost the same direction and fades out before the dark side.
  const lit = ink.blend(
    [
      [0, lighten(color, 0.45)],
      [0.3, color],
      [0.62, darken(color, 0.7)],
      [1, '#04080f'],
    ],
    [0.85, 1],
  );
  let bands = '';
  for (let i = 0; i < 5; i++) {
    // Bands lie between -0.6 and 0.52 of the radius, which keeps the root positive. Each ends on
    // the circle: at -0.6 half its length is 0.8 of the size.
    const at = -0.6 + i * 0.28;
    const half = Math.sqrt(1 - at * at) * size;
    bands += `<path d="M${n(-half)} ${n(at * size)}Q0 ${n(at * size + size * 0.16)} ${n(half)} ${n(at * size)}" fill="none" stroke="${i % 2 ? '#fff' : '#000'}" stroke-width="${n(size * 0.07)}" opacity=".07"/>`;
  }
  return (
    circle(x, y, size * 1.22, ink.glow(light, 0.5)) +
    circle(x, y, size, lit) +
    group(bands, `translate(${n(x)} ${n(y)}) rotate(-18)`) +
    ring(
      x,
      y,
      size - 1,
      ink.blend(
        [
          [0, lighten(light, 0.6)],
          [0.3, light, 0.7],
          [0.55, light, 0],
        ],
        [0.9, 1],
      ),
      Math.max(2, size * 0.014),
    )
  );
}

/**
 * Scenes with ground pass a smaller height, so that the whole blend fits above it and the lowest
 * colour meets the horizon instead of hiding behind the land.
 */
const sky = (ink: Ink, { sky: [top, middle, low] }: Mood, height = H) =>
  rect(
    0,
    0,
    W,
    height,
    ink.blend(
      [
        [0, top],
        [0.55, middle],
        [1, low],
      ],
      [0, 1],
    ),
  );

function space(ink: Ink, r: Random, mood: Mood): string {
  // A darker copy for the sky alone. The mood itself stays as it is, because its object is shared
  // through MOODS and clouds and planets below still use its colours.
  const deep: Mood = { ...mood, sky: ['#050a13', mix(mood.sky[1], '#070d18', 0.35), '#070e1a'] };
  let clouds = '';
  for (let i = 0; i < 5; i++) {
    const x = between(0, W, r);
    const y = between(80, H - 80, r);
    clouds += group(
      ellipse(0, 0, between(260, 560, r), between(70, 170, r), ink.glow(i % 2 ? mood.light : mood.sky[2], 0.2)),
      `translate(${n(x)} ${n(y)}) rotate(-24)`,
    );
  }
  const left = r() < 0.5;
  // The planet keeps to one side and the station goes to W - x: a planet at 300 puts the station
  // at 1260 and the small second planet at 1430.
  const x = left ? between(180, 420, r) : between(1100, 1380, r);
  const station = group(
    ellipse(0, 0, 120, 30, 'none', `stroke="#33475c" stroke-width="13"`) +
      ellipse(0, -3, 120, 30, 'none', `stroke="${lighten('#5b7791', 0.2)}" stroke-width="2.5"`) +
      shape([-9, -96, 9, -96, 16, 84, 0, 118, -16, 84], '#2a3b4e') +
      shape([-9, -96, 0, -96, 0, 118, -16, 84], '#5f7a94') +
      line([-120, 0, 120, 0], '#3c5268', 6) +
      line([-4, -70, -6, 70], mood.light, 2, 'stroke-dasharray="5 7"'),
    `translate(${W - x} ${n(between(200, 320, r))}) rotate(-14) scale(${n(between(0.8, 1.3, r))})`,
  );
  return (
    sky(ink, deep) +
    clouds +
    stars(r, 320, H * 1.3) +
    planet(ink, x, between(420, 640, r), between(230, 380, r), mix(mood.sky[2], '#5b7f9c', 0.3), mood.light) +
    planet(ink, W - x + 170, 130, 34, '#8a97a8', '#b9c7d4') +
    station
  );
}

/** A skyline whose windows are one dashed path a building. */
function skyline(
  r: Random,
  ground: number,
  low: number,
  high: number,
  color: string,
  light: string,
  lit: number,
): string {
  let out = '';
  let windows = '';
  // A building is at least 46 wide and overlaps the last by at most 4, so x gains 42 or more each
  // time and the loop ends.
  for (let x = -20; x < W; ) {
    const w = between(46, 120, r);
    // Lowers the towers around the middle: by 35 percent at the centre, by about 13 percent 260
    // units off it, and hardly at all towards the edges.
    const h = between(low, high, r) * (1 - 0.35 * Math.exp(-(((x - W / 2) / 260) ** 2)));
    const top = ground - h;
    const cut = r() * 26;
    out += shape([x, H, x, top + cut, x + w * 0.4, top, x + w, top, x + w, H], color);
    out += shape([x, H, x, top + cut, x + 5, top + cut - 3, x + 5, H], light, 'opacity=".16"');
    if (r() < 0.3)
      out += rect(x + w * 0.6, top - 46, 3, 48, color) + circle(x + w * 0.6 + 1.5, top - 46, 2.6, '#ff7a6a');
    // With lit at 0 the loop is skipped and takes no random numbers; otherwise lit is the chance
    // that a row has light. The dashes of the final stroke split a row into windows.
    for (let row = top + 26; row < ground - 10 && lit; row += 17) {
      if (r() < lit) windows += `M${n(x + 12)} ${n(row)}h${n((w - 26) * (0.3 + r() * 0.7))}`;
    }
    x += w + between(-4, 16, r);
  }
  return `${out}<path d="${windows}" stroke="${light}" stroke-width="3.4" stroke-dasharray="5 6 12 7" opacity=".62"/>`;
}

function city(ink: Ink, r: Random, mood: Mood): string {
  // Clear at y and densest at the lower edge. Laid between two skylines, it pales the one behind
  // and leaves the one in front untouched.
  const haze = (y: number, strength: number) =>
    rect(
      0,
      y,
      W,
      H - y,
      ink.blend(
        [
          [0, mood.sky[2], 0],
          [1, mood.sky[2], strength],
        ],
        [0, 1],
      ),
    );
  const [top, middle, low] = mood.sky;
  // Three skylines go from far to near, the first without windows. The nearest stands on 760,
  // which is 40 below the picture, so its buildings show that much less than their height.
  return (
    sky(ink, mood) +
    stars(r, 110, 420) +
    planet(ink, between(260, 1300, r), 190, between(80, 130, r), mix(low, '#9fb4c8', 0.3), mood.light) +
    ellipse(W / 2, 600, 900, 260, ink.glow(mood.light, 0.3)) +
    skyline(r, 600, 150, 330, mix(middle, low, 0.45), mood.light, 0) +
    haze(360, 0.5) +
    skyline(r, 660, 120, 330, mix(middle, low, 0.12), mood.light, 0.4) +
    haze(440, 0.3) +
    skyline(r, 760, 110, 260, mix(top, middle, 0.5), lighten(mood.light, 0.3), 0.5) +
    line([0, 618, 520, 596, 1040, 600, W, 622], top, 15) +
    line([0, 611, 520, 589, 1040, 593, W, 615], mood.light, 1.6, 'opacity=".7"')
  );
}

function ridge(r: Random, y: number, height: number, color: string, edge: string): string {
  const points = [0, y];
  const lit: number[] = [];
  for (let x = 60; x < W + 120; x += between(50, 130, r)) {
    const top = y - r() * height;
    // The previous point has to be read before the new one is pushed; afterwards slice(-2) would
    // return the new point itself and the edge would lose its segments.
    lit.push(...points.slice(-2), x, top);
    points.push(x, top);
  }
  return shape([0, H, ...points, W + 120, H], color) + line(lit, edge, 2, 'opacity=".45"');
}

function craters(r: Random, light: string, dark: string): string {
  let out = '';
  for (let i = 0; i < 16; i++) {
    // Rows run from y = 616 to 706, far to near, and the factor for the width grows with them from
    // about 0.62 to 1.62, which gives the ground its depth.
    const [x, y] = [r() * W, 616 + (i / 16) * 96];
    const wide = (12 + r() * 60) * ((y - 560) / 90);
    // The dark ellipse is smaller and sits a little higher, so the light one stays visible as a
    // rim along the lower side.
    out +=
      ellipse(x, y, wide, wide * 0.16, light, 'opacity=".3"') +
      ellipse(x + 1, y - 1.5, wide * 0.94, wide * 0.14, dark, 'opacity=".75"');
  }
  return out;
}

function frontier(ink: Ink, r: Random, mood: Mood): string {
  const [top, middle, low] = mood.sky;
  const dome = (x: number, y: number, s: number) =>
    `<path d="M${x - s} ${y}A${s} ${s * 0.86} 0 0 1 ${x + s} ${y}Z" fill="${ink.blend([
      [0, mix(middle, mood.light, 0.5)],
      [1, darken(middle, 0.4)],
    ])}"/>` +
    `<path d="M${x - s} ${y}A${s} ${s * 0.86} 0 0 1 ${x + s} ${y}M${x - s * 0.5} ${y}Q${x - s * 0.4} ${y - s * 0.7} ${x} ${y - s * 0.86}Q${x + s * 0.4} ${y - s * 0.7} ${x + s * 0.5} ${y}M${x - s * 0.9} ${y - s * 0.36}H${x + s * 0.9}" fill="none" stroke="${mood.light}" stroke-width="1.6" opacity=".6"/>` +
    rect(x - s - 8, y - 3, s * 2 + 16, 14, darken(middle, 0.5));
  // One draw places the whole outpost: both domes and the mast hang on x, and the planet takes the
  // mirrored place W - x, so 400 puts it at 1160.
  const x = between(300, 1200, r);
  // The last ridge has the colour with which the ground's blend begins, so no seam shows where the
  // two meet. It follows the domes and can hide their feet.
  return (
    sky(ink, mood, 520) +
    stars(r, 130, 380) +
    planet(ink, W - x, 210, between(120, 190, r), mix(low, '#c0a890', 0.3), mood.light) +
    ellipse(W / 2, 500, 1000, 190, ink.glow(mood.light, 0.34)) +
    ridge(r, 500, 170, mix(middle, low, 0.55), lighten(low, 0.4)) +
    ridge(r, 545, 130, mix(middle, low, 0.2), low) +
    dome(x, 560, 74) +
    dome(x + 128, 566, 46) +
    rect(x - 130, 400, 5, 170, darken(middle, 0.4)) +
    circle(x - 127.5, 398, 4, '#ff7a6a') +
    ridge(r, 610, 50, mix(top, middle, 0.75), mix(middle, low, 0.4)) +
    rect(
      0,
      600,
      W,
      120,
      ink.blend(
        [
          [0, mix(top, middle, 0.75)],
          [1, '#05090f'],
        ],
        [0, 1],
      ),
    ) +
    craters(r, mix(middle, low, 0.4), top)
  );
}

/** A hall in one-point perspective: everything runs to its far gate. */
function hall(ink: Ink, r: Random, mood: Mood): string {
  const [cx, cy] = [W / 2, 330];
  // Pulls a point towards the vanishing point (780, 330): depth 1 leaves it in place, and depth 7
  // brings the lower left corner (-140, 810) to about (649, 399).
  const at = (x: number, y: number, depth: number) => [cx + (x - cx) / depth, cy + (y - cy) / depth];
  const quad = (a: readonly number[], fill: string, more = '') => shape(a, fill, more);
  // At depth 1 the hall is larger than the picture, so its near edges stay out of sight.
  const [left, right, up, down] = [-140, W + 140, -190, H + 90];
  const wall = '#1b2938';
  let out = rect(0, 0, W, H, '#0a121c');
  out += quad(
    [...at(left, down, 1), ...at(left, down, 7), ...at(right, down, 7), ...at(right, down, 1)],
    ink.blend(
      [
        [0, mix('#2c4257', mood.light, 0.22)],
        [0.5, '#182534'],
        [1, '#0b131d'],
      ],
      [0, 1],
    ),
  );
  out += quad(
    [...at(left, up, 1), ...at(left, up, 7), ...at(right, up, 7), ...at(right, up, 1)],
    ink.blend(
      [
        [0, '#0a111a'],
        [1, '#1f3042'],
      ],
      [0, 1],
    ),
  );
  for (const side of [left, right]) {
    out += quad(
      [...at(side, up, 1), ...at(side, up, 7), ...at(side, down, 7), ...at(side, down, 1)],
      ink.blend(
        side === left
          ? [
              [0, '#101a26'],
              [1, '#32495e'],
            ]
          : [
              [0, '#2b4054'],
              [1, '#0d1620'],
            ],
        [1, 0],
      ),
    );
    const inward = side === left ? 1 : -1;
    // Runs from the far pillar to the near one, so that nearer ones cover those behind. Far
    // pillars take more of the light, 0.26 against 0.05, as if seen through haze.
    for (let i = 6; i >= 0; i--) {
      const depth = 1 + i * 0.72;
      const next = depth + 0.16;
      const tone = mix(wall, mood.light, 0.05 + i * 0.035);
      const x = side + inward * 70;
      out += quad(
        [...at(side, up, depth), ...at(x, up + 60, depth), ...at(x, down, depth), ...at(side, down, depth)],
        darken(tone, 0.25),
      );
      out += quad(
        [...at(x, up + 60, depth), ...at(x, up + 60, next), ...at(x, down, next), ...at(x, down, depth)],
        // Of the nearest pillars long phones see no more than an edge, which would look like a bar beside the picture.
        i === 0 ? darken(tone, 0.6) : lighten(tone, side === left ? 0.04 : 0.13),
      );
      out += line([...at(x, up + 200, depth), ...at(x, down - 220, depth)], mood.light, 3.4 / depth, 'opacity=".75"');
      // The wall panel fills the gap between two pillars, from depth + 0.28 to depth + 0.6, short
      // of the next pillar at depth + 0.72. Behind the farthest pillar there is none.
      if (i < 6)
        out += quad(
          [
            ...at(side, 260, next + 0.12),
            ...at(side, 260, depth + 0.6),
            ...at(side, 560, depth + 0.6),
            ...at(side, 560, next + 0.12),
          ],
          mix('#0c1622', mood.light, r() < 0.5 ? 0.32 : 0.1),
          'opacity=".8"',
        );
    }
  }
  for (const x of [cx - 330, cx + 330]) {
    out += line([...at(x, down, 1), ...at(x, down, 7)], mood.light, 3, 'opacity=".55"');
    out += quad(
      [...at(x - 60, up, 1), ...at(x - 60, up, 7), ...at(x + 60, up, 7), ...at(x + 60, up, 1)],
      lighten(mood.light, 0.5),
      'opacity=".28"',
    );
  }
  // Equal steps in depth crowd the floor lines towards the far end, and dividing the stroke by
  // depth thins them to match.
  for (let i = 0; i < 8; i++) {
    const depth = 1 + i * 0.75;
    out += line([...at(left, down, depth), ...at(right, down, depth)], '#0a121b', 2.4 / depth, 'opacity=".7"');
  }
  // The gate is the hall's end wall, inset by 120 at the sides and 70 at the top before
  // projection. It keeps the floor's own height, so it stands on the ground at about y = 399.
  const [gl, gt] = at(left + 120, up + 70, 7);
  const [gr, gb] = at(right - 120, down, 7);
  out += rect(
    gl,
    gt,
    gr - gl,
    gb - gt,
    ink.blend(
      [
        [0, mix(mood.sky[2], '#ffffff', 0.35)],
        [1, mood.sky[1]],
      ],
      [0, 1],
    ),
  );
  // The planet ends at y = 390 and its glow at about 397.5, so both stay within the gate and
  // nothing spills over the floor.
  out += planet(ink, cx + 36, cy + 26, 34, mood.sky[2], mood.light);
  out += ellipse(cx, cy + 30, 420, 260, ink.glow(mood.light, 0.5));
  // Two units wait far back, where no screen has its texts, turned to the way out.
  for (const side of [-1, 1]) {
    const waiting = figure(`hangar ${Math.floor(r() * 1000)}`);
    // Two figures end up in one picture and may use equal ids. Prefixing the definitions here and
    // the references below with the same side keeps them apart; changing just one of the two would
    // break the fills.
    ink.defs += waiting.defs.replaceAll('id="', `id="${side}`);
    const body = stand(waiting).replaceAll('url(#', `url(#${side}`);
    // The negative factor for side 1 mirrors that unit, so the pair looks in opposite directions.
    out +=
      ellipse(cx + side * 150, 431, 34, 5, '#05090f', 'opacity=".6"') +
      group(body, `translate(${cx + side * 150} 430) scale(${-side * 0.36} 0.36)`, 'opacity=".8"');
  }
  return out + ellipse(cx, 600, 520, 70, ink.glow(mood.light, 0.22));
}

/** A deck with a wide window: space outside, calm light inside. */
function deck(ink: Ink, r: Random, mood: Mood): string {
  const frame = '#141f2c';
  // The whole space scene comes first, on the same Ink and random source, and the deck then covers
  // all but the window. Nothing further is drawn at random here.
  let out = space(ink, r, mood);
  out +=
    rect(
      0,
      0,
      W,
      70,
      ink.blend(
        [
          [0, '#080e16'],
          [1, '#1a2836'],
        ],
        [0, 1],
      ),
    ) + rect(0, 68, W, 3, mood.light, 'opacity=".55"');
  // Posts lean outwards with their distance from the middle: -1.8 at x = 760, but 66.6 at 1520.
  // They end at 560, below the console's edge at 530, which is painted later and hides their feet.
  for (const x of [-40, 330, 760, 1190, 1520]) {
    const lean = (x - W / 2) * 0.09;
    out +=
      shape([x - 14, 60, x + 26, 60, x + 26 + lean, 560, x - 14 + lean, 560], frame) +
      shape([x - 14, 60, x - 7, 60, x - 7 + lean, 560, x - 14 + lean, 560], '#4d657c');
  }
  out += shape(
    [0, 530, W, 530, W, H, 0, H],
    ink.blend(
      [
        [0, mix('#263a4e', mood.light, 0.16)],
        [0.25, '#15212e'],
        [1, '#070c13'],
      ],
      [0, 1],
    ),
  );
  out += rect(0, 528, W, 4, lighten(mood.light, 0.2), 'opacity=".7"');
  // Spacing grows from 92 at the window to 230 at the lower edge, so the lines fan out towards the
  // viewer.
  for (let i = -7; i <= 7; i++) out += line([W / 2 + i * 92, 532, W / 2 + i * 230, H], '#05090f', 2, 'opacity=".6"');
  for (const y of [556, 592, 648]) out += line([0, y, W, y], '#05090f', 2, 'opacity=".6"');
  for (const x of [180, 1290]) {
    out +=
      shape([x, 600, x + 30, 530, x + 130, 530, x + 160, 600, x + 140, 660, x + 20, 660], '#1c2b3b') +
      shape(
        [x + 8, 594, x + 34, 538, x + 126, 538, x + 152, 594],
        ink.blend(
          [
            [0, mix('#123040', mood.light, 0.55)],
            [1, '#0f2230'],
          ],
          [0, 1],
        ),
      );
    out +=
      line([x + 44, 552, x + 100, 552], '#fff', 2, 'opacity=".5"') +
      line([x + 36, 568, x + 124, 568], mood.light, 2, 'opacity=".8"');
  }
  return out + ellipse(W / 2, 600, 640, 90, ink.glow(mood.light, 0.24));
}

/** A landing field in perspective, for two teams to meet on. */
function battlefield(ink: Ink, r: Random, mood: Mood): string {
  const [top, middle, low] = mood.sky;
  const horizon = 286;
  const floor = ink.blend(
    [
      [0, mix(low, middle, 0.35)],
      [0.3, mix(middle, top, 0.35)],
      [1, '#070c14'],
    ],
    [0, 1],
  );
  // Sky and ridges reach below the horizon, and the floor painted over them cuts all off at one
  // straight line. No gap can open there.
  let out =
    sky(ink, mood, horizon + 10) +
    stars(r, 120, 240) +
    planet(ink, between(300, 1260, r), 120, between(70, 120, r), mix(low, '#9fb4c8', 0.3), mood.light) +
    ellipse(W / 2, horizon, 1000, 120, ink.glow(mood.light, 0.4)) +
    ridge(r, horizon + 4, 120, mix(middle, low, 0.5), lighten(low, 0.3)) +
    ridge(r, horizon + 8, 60, mix(middle, low, 0.15), low) +
    rect(0, horizon, W, H - horizon, floor);
  for (let i = -12; i <= 12; i++) {
    out += line([W / 2 + i * 96, horizon, W / 2 + i * 330, H], top, 2, 'opacity=".55"');
  }
  // Lines at 286 + 434 / depth: 720, then about 514 and 441, ever closer up to 339. The limit of 9
  // stops them short of the horizon.
  for (let depth = 1; depth < 9; depth += 0.9) {
    out += line(
      [0, horizon + (H - horizon) / depth, W, horizon + (H - horizon) / depth],
      top,
      3 / depth,
      'opacity=".6"',
    );
  }
  return (
    out +
    rect(0, horizon - 1, W, 2.5, mood.light, 'opacity=".5"') +
    ellipse(W / 2, 470, 620, 130, ink.glow(mood.light, 0.16))
  );
}

/**
 * The first match wins and words match inside longer ones, so order counts: battle3dmap has to
 * precede the last entry, which would also take it for "battle" and "map".
 */
const SCENES: readonly (readonly [words: RegExp, scene: (ink: Ink, r: Random, mood: Mood) => string])[] = [
  [/battle3dmap/, battlefield],
  [/space|star|sky|galaxy|planet|universe|login/, space],
  [/hangar|hall|assemble|repair|factory|gate/, hall],
  [/city|town|street|shop|market/, city],
  [/deck|bridge|ship|carrier|command|room|base|guildboss/, deck],
  [/battle|land|map|field|desert|front|chapter/, frontier],
];

export function background(name: string, r: Random, width = W, height = H): string {
  // Without a match the scene itself is picked at random, the battlefield included.
  const [, scene] = SCENES.find(([words]) => words.test(name.toLowerCase())) ?? pick(SCENES, r);
  const ink = new Ink();
  // A battlefield takes its mood from the name, so the land does not depend on the random source.
  const body = scene(ink, r, scene === battlefield ? landOf(name) : pick(MOODS, r));
  // The view box stays at the full scene whatever the size asked for, and slice fills that size by
  // cropping: 400 by 400 scales the scene to about 867 by 400 and loses 233 on either side.
  return picture(width, height, body, ink.defs, `0 0 ${W} ${H}`).replace(
    '<svg ',
    '<svg preserveAspectRatio="xMidYMid slice" ',
  );
}

/** A place among the stars. */
export function planetPicture(name: string): string {
  const r = random(name);
  const ink = new Ink();
  const { light } = pick(MOODS, r);
  // Even the largest planet, 52, has a glow of about 63 around the centre at 70, so it fits the
  // picture.
  return picture(140, 140, planet(ink, 70, 70, between(38, 52, r), mix(light, '#7a5a48', r()), light), ink.defs);
}

/** A piece of a star map; pieces of one kind can lie side by side. */
export function starMap(name: string, kind: number): string {
  const ink = new Ink();
  // The kind alone sets the sky and wraps around, 7 giving the mood at index 2, while the name
  // sets the stars. Equal kinds therefore meet without a step in colour.
  const mood = MOODS[kind % MOODS.length];
  return picture(W, H, sky(ink, mood) + stars(random(name), 900, H), ink.defs);
}
