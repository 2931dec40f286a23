/*
 * Draws a wide, low strip of SVG for an activity, in three layers: a ground blended from the
 * activity's colour, a motif, and a veil that darkens both sides. The name gives the random
 * numbers and picks colour and motif. One generator and one ink pass through the whole motif, so
 * adding, dropping or moving a random call shifts the numbers for whatever is drawn after it. The
 * ink's definitions are read last, once the layers have asked for their fills.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { between, type Random, random } from '../draw/random';
import { circle, ellipse, group, line, n, picture, polygon, rect, ring, shape } from '../draw/svg';

/*
 * What lies behind the headline of an activity. Its words stand at the left and its time at the right: the festival shows
 * between them.
 */

const [W, H] = [996, 92];
/**
 * Most motifs keep their shapes between these two x values. The veil is fully clear only from 0.62
 * to 0.76 of the width, about 618 to 757, so shapes near either end are dimmed.
 */
const [FROM, TO] = [480, 860];

type Motif = (r: Random, color: string, ink: Ink) => string;

const repeat = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

/**
 * These spread over the whole strip, not just the part between FROM and TO. Where they stand in a
 * motif matters: snow adds them last, so that the white dots fall in front of the trees.
 */
const stars = (r: Random, count: number, color: string) =>
  repeat(count, () =>
    circle(between(0, W, r), between(0, H, r), between(0.6, 1.7, r), color, `opacity="${n(between(0.3, 0.9, r))}"`),
  );

/**
 * The outline starts and ends on the strip's side edges whatever the shift, which moves only the
 * inner points, so no gap opens at the sides. With height 22 and shift 60 the left edge stands at
 * 92 - 13.2 = 78.8 and the first bend is pulled towards x 240, y 59.
 */
const hills = (color: string, height: number, shift: number) =>
  `<path d="M0 ${H}V${H - height * 0.6}Q${180 + shift} ${H - height * 1.5} ${380 + shift} ${H - height * 0.5}T${740 + shift} ${H - height * 0.7}T${W} ${H - height}V${H}Z" fill="${color}"/>`;

const moon = (x: number, y: number, size: number, color: string, ink: Ink) =>
  circle(x, y, size * 2, ink.glow(color, 0.5)) +
  circle(x, y, size, lighten(color, 0.3)) +
  circle(x - size * 0.3, y + size * 0.2, size * 0.2, color, 'opacity=".6"') +
  circle(x + size * 0.35, y - size * 0.3, size * 0.14, color, 'opacity=".6"');

/**
 * The cord hangs from the upper edge of the strip, so a larger y means a longer cord. The tassel
 * reaches 1.7 sizes below the middle: at y 54 and size 16 that is 81.2, still inside the height of
 * 92.
 */
const lantern = (x: number, y: number, size: number, color: string, ink: Ink) =>
  circle(x, y, size * 2.2, ink.glow(color, 0.55)) +
  line([x, 0, x, y - size], '#2a1a12', 1.5) +
  ellipse(x, y, size, size * 0.8, color) +
  ellipse(x, y, size * 0.45, size * 0.8, lighten(color, 0.35)) +
  rect(x - size * 0.45, y - size * 0.95, size * 0.9, size * 0.24, '#ffd27a') +
  rect(x - size * 0.45, y + size * 0.72, size * 0.9, size * 0.24, '#ffd27a') +
  line([x, y + size, x, y + size * 1.7], '#ffd27a', 2);

const firework = (x: number, y: number, size: number, color: string, ink: Ink) =>
  circle(x, y, size * 1.2, ink.glow(color, 0.5)) +
  repeat(14, (i) => {
    const angle = (i / 14) * Math.PI * 2;
    // Gives the point at a share of the way out along the ray. Two of them, at 0.35 and 1, spread
    // into the four numbers of a line and leave the middle of the burst empty.
    const at = (share: number) => [x + Math.cos(angle) * size * share, y + Math.sin(angle) * size * share];
    return line([...at(0.35), ...at(1)], lighten(color, 0.35), 1.8, 'stroke-linecap="round"');
  });

const snow: Motif = (r, color, ink) =>
  moon(690, 30, 15, '#dceaf5', ink) +
  hills(mix(color, '#dff1fb', 0.35), 22, 60) +
  repeat(11, (i) => {
    // Trees stand 36 apart and stray by up to 8, so the last one stays at or below 480 + 360 + 8 =
    // 848, inside TO.
    const [x, tall] = [FROM + i * 36 + between(-8, 8, r), between(26, 46, r)];
    const tree = darken(mix(color, '#2f8f72', 0.5), 0.35);
    // The snow cap fits the sides of the tree exactly. For a tree 40 tall the cap ends 16 below
    // the tip, where the tree is 12 * 0.4 = 4.8 wide to each side, the same as 40 * 0.12. Change
    // one of these factors and the others must follow.
    return (
      shape([x - tall * 0.3, 86, x, 86 - tall, x + tall * 0.3, 86], tree) +
      shape([x - tall * 0.12, 86 - tall * 0.6, x, 86 - tall, x + tall * 0.12, 86 - tall * 0.6], '#eaf6fc')
    );
  }) +
  stars(r, 90, '#ffffff');

const pumpkins: Motif = (r, color, ink) =>
  moon(650, 40, 27, '#ffb45e', ink) +
  repeat(6, () => {
    const [x, y, s] = [between(540, 800, r), between(12, 50, r), between(0.5, 1, r)];
    return group(
      '<path d="M-16 0Q-9 -9 -3 -1L0 -5L3 -1Q9 -9 16 0Q9 -3 6 5Q2 1 0 7Q-2 1 -6 5Q-9 -3 -16 0Z" fill="#120a1c"/>',
      `translate(${n(x)} ${n(y)}) scale(${n(s)})`,
    );
  }) +
  hills(darken(color, 0.7), 16, 0) +
  repeat(4, (i) => {
    const [x, size] = [FROM + 60 + i * 92, between(11, 16, r)];
    // The side, -1 or 1, mirrors the eye. Eyes don't grow with the pumpkin: their outer corner
    // lies 10 from the middle, which still fits the smallest size, 11.
    const eye = (side: number) => shape([x + side * 3, 78, x + side * 7, 70, x + side * 10, 78], '#ffe27a');
    return (
      circle(x, 78, size * 2, ink.glow('#ff8a2a', 0.5)) +
      ellipse(x, 79, size, size * 0.8, '#e8701f') +
      eye(-1) +
      eye(1) +
      line([x, 66, x + 3, 61], '#4f7a3a', 3)
    );
  });

const lanterns: Motif = (r, color, ink) =>
  stars(r, 40, '#ffe9c0') +
  repeat(7, (i) => lantern(FROM + 20 + i * 56, between(26, 54, r), between(10, 16, r), i % 2 ? color : '#ff7a4a', ink));

/**
 * The dark blocks come last so that they stand in front of the sparks. They are 30 high but start
 * at most 22 above the lower edge, so their feet always run out of the picture.
 */
const fireworks: Motif = (r, color, ink) =>
  stars(r, 40, '#ffe9c0') +
  repeat(5, (i) =>
    firework(FROM + 40 + i * 84, between(24, 56, r), between(16, 30, r), [color, '#ffd27a', '#ff8a7a'][i % 3], ink),
  ) +
  repeat(20, (i) => rect(FROM + i * 19, H - between(8, 22, r), 15, 30, darken(color, 0.8)));

/**
 * The glow is drawn around zero, so that it turns about its own middle before it is moved into
 * place. The two white shapes mark the ends of the dotted arc and must move with it.
 */
const milkyWay: Motif = (r, color, ink) =>
  group(ellipse(0, 0, 330, 26, ink.glow(color, 0.9)), 'translate(670 46) rotate(-9)') +
  stars(r, 120, '#ffe3f2') +
  `<path d="M560 74Q670 22 780 60" fill="none" stroke="${lighten(color, 0.5)}" stroke-width="2.5" stroke-dasharray="2 7" stroke-linecap="round"/>` +
  [560, 780].map((x, i) => shape(polygon(x, i ? 58 : 72, 11, 4, -90, 3), '#fff')).join('');

/**
 * Each repeated piece of a wave is 80 wide, and 13 of them make 1040, enough to cover the width of
 * 996. A wider strip needs more pieces here, and in beach too, where 10 pieces of 100 make 1000.
 */
const river: Motif = (_, color, ink) =>
  circle(690, 16, 44, ink.glow('#ffe9b0', 0.6)) +
  hills(darken(color, 0.45), 40, 30) +
  repeat(
    3,
    (i) =>
      `<path d="M0 ${66 + i * 9}${'q20 -7 40 0t40 0'.repeat(13)}V${H}H0Z" fill="${mix(color, '#7ce6dc', 0.2 + i * 0.14)}" opacity=".55"/>`,
  ) +
  '<path d="M560 60Q670 84 780 60L800 38Q806 30 796 30Q790 46 772 52Q670 68 572 52L552 42Z" fill="#a8342a"/>' +
  repeat(
    8,
    (i) => line([590 + i * 23, 54, 580 + i * 23, 74], '#ffd27a', 2.2) + circle(592 + i * 23, 47, 4.5, '#f2d5b5'),
  );

const bigMoon: Motif = (r, color, ink) =>
  stars(r, 60, '#fff3d0') +
  moon(680, 48, 34, '#ffe09a', ink) +
  repeat(4, (i) =>
    ellipse(between(FROM, TO, r), 60 + i * 7, between(50, 100, r), 5, lighten(color, 0.3), 'opacity=".3"'),
  );

const blossoms: Motif = (r, color) =>
  hills(darken(color, 0.3), 44, 40) +
  hills(darken(color, 0.5), 26, -60) +
  repeat(26, () => {
    const [x, y, size] = [between(FROM, TO, r), between(8, 84, r), between(2.5, 5.5, r)];
    return (
      shape(polygon(x, y, size, 5, between(0, 70, r), size * 0.5), '#ffc6d8', 'opacity=".9"') +
      circle(x, y, size * 0.25, '#ffe27a')
    );
  });

const beach: Motif = (_, color, ink) =>
  circle(690, 52, 80, ink.glow('#fff0b0', 0.8)) +
  circle(690, 52, 24, '#ffe27a') +
  repeat(
    3,
    (i) =>
      `<path d="M0 ${56 + i * 12}${'q25 -9 50 0t50 0'.repeat(10)}V${H}H0Z" fill="${mix('#bff4f5', color, 0.45 + i * 0.2)}" opacity=".75"/>`,
  );

/**
 * The upper end lies 34 further right than the lower one, which makes the stripes lean. Both ends
 * draw their own width, so a stripe may widen or narrow on its way; the first and every third
 * after it are golden.
 */
const stripes: Motif = (r, color) =>
  repeat(12, (i) => {
    const x = FROM + i * 34;
    return shape(
      [x, H, x + 34, 0, x + 34 + between(3, 16, r), 0, x + between(3, 16, r), H],
      i % 3 ? color : '#ffd27a',
      `opacity="${n(between(0.25, 0.85, r))}"`,
    );
  });

const gears: Motif = (r, color) =>
  repeat(6, (i) => {
    const [x, y, size] = [FROM + 30 + i * 66, between(24, 70, r), between(16, 30, r)];
    return (
      shape(polygon(x, y, size, 10, between(0, 30, r), size * 0.78), mix(color, '#24384c', 0.4)) +
      ring(x, y, size * 0.42, lighten(color, 0.2), 4)
    );
  });

const confetti: Motif = (r, color) =>
  repeat(60, (i) => {
    // The paper is drawn around zero, so the rotation spins it about its own middle and leaves its
    // place alone.
    const spot = `translate(${n(between(FROM - 40, TO, r))} ${n(between(0, H, r))}) rotate(${Math.floor(r() * 180)})`;
    return group(rect(-4, -1.6, 8, 3.2, [color, '#ff7d66', '#6fe9f5', '#ffffff'][i % 4]), spot, 'opacity=".85"');
  });

/**
 * Stands in for names that have no festival. The planet's middle, at y 104, lies below the strip,
 * so only its top shows, from 104 - 56 = 48 downwards.
 */
const orbit: Motif = (r, color, ink) =>
  stars(r, 70, '#dcebf7') +
  circle(690, 96, 76, ink.glow(color, 0.6)) +
  circle(690, 104, 56, mix(color, '#16283a', 0.45)) +
  ring(690, 104, 56, lighten(color, 0.35), 2) +
  group(
    ellipse(0, 0, 130, 16, 'none', `stroke="${lighten(color, 0.2)}" stroke-width="3"`),
    'translate(690 70) rotate(-8)',
    'opacity=".7"',
  );

/** By the names of `ActivityTag`. */
const FESTIVALS: Record<string, readonly [color: string, motif: Motif]> = {
  Anniversary: ['#e0a83a', confetti],
  BlackFive: ['#c43fd0', stripes],
  antumn_mid: ['#4a62b8', bigMoon],
  christmas: ['#3f8fc0', snow],
  dragonBoatFestival: ['#2f9a7a', river],
  halloween: ['#8a3fc0', pumpkins],
  labourDay: ['#d08a3a', gears],
  lanternFestival: ['#e0553a', lanterns],
  nationalDay: ['#d8402f', fireworks],
  newyears: ['#5a6ae0', fireworks],
  qixi: ['#d05a9a', milkyWay],
  springFestival: ['#d8352f', lanterns],
  springOuting: ['#5aa84a', blossoms],
  summerFestival: ['#2fa8c0', beach],
};
const OTHERS = ['#3fa8c8', '#4a7fd0', '#7a6ad0', '#3fae94', '#c08a4a'];

export function activityHead(name: string): string {
  const r = random(`head ${name}`);
  // The right side runs only for an unlisted name, and then the choice of colour uses up a number
  // before the motif starts. A listed festival leaves the generator untouched for its motif.
  const [color, motif] = FESTIVALS[name] ?? [OTHERS[Math.floor(r() * OTHERS.length)], orbit];
  const ink = new Ink();
  const ground = ink.blend(
    [
      [0, mix('#13212f', color, 0.16)],
      [0.6, mix('#13212f', color, 0.5)],
      [1, mix('#13212f', color, 0.3)],
    ],
    [1, 0],
  );
  // Fades out below the words.
  const veil = ink.blend(
    [
      [0, '#13212f', 0.9],
      [0.45, '#13212f', 0.5],
      [0.62, '#13212f', 0],
      [0.76, '#13212f', 0],
      [0.88, '#13212f', 0.75],
      [1, '#13212f', 0.85],
    ],
    [1, 0],
  );
  // The veil has to lie over the motif, as it is what dims the shapes that reach under the words
  // and the time.
  return picture(W, H, rect(0, 0, W, H, ground) + motif(r, color, ink) + rect(0, 0, W, H, veil), ink.defs);
}
