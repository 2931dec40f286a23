/** A curve from 0 to 1 over a time from 0 to 1; it may swing beyond on its way. */
export type Easing = (t: number) => number;

/** The ends are exact, so that a movement arrives precisely at its goal. */
const exact =
  (curve: Easing): Easing =>
  (t) =>
    t <= 0 ? 0 : t >= 1 ? 1 : curve(t);

const smootherstep = exact((t) => t * t * t * (t * (6 * t - 15) + 10));

const plain = {
  linear: (t: number) => t,
  smooth: exact((t) => t * t * (3 - 2 * t)),
  fade: smootherstep,
  /** Stays where it is and jumps at the end. */
  constant: exact(() => 0),
};

/** How each family speeds up from rest; its other three curves follow from this one. */
const accelerations = {
  quad: (t: number) => t * t,
  cubic: (t: number) => t ** 3,
  quart: (t: number) => t ** 4,
  quint: (t: number) => t ** 5,
  sine: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  expo: (t: number) => 2 ** (10 * (t - 1)),
  circ: (t: number) => 1 - Math.sqrt(1 - t * t),
  elastic: (t: number) => -(2 ** (10 * (t - 1))) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3),
  back: (t: number) => t * t * (2.70158 * t - 1.70158),
  bounce: (t: number) => 1 - fall(1 - t),
};

/** A ball that falls to 1 and bounces three times. */
function fall(t: number): number {
  for (const [end, middle, height] of [
    [1 / 2.75, 0, 0],
    [2 / 2.75, 1.5 / 2.75, 0.75],
    [2.5 / 2.75, 2.25 / 2.75, 0.9375],
  ]) {
    if (t < end) return 7.5625 * (t - middle) ** 2 + height;
  }
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

type Family = keyof typeof accelerations;
type Shape = 'In' | 'Out' | 'InOut' | 'OutIn';
export type EasingName = keyof typeof plain | `${Family}${Shape}` | 'smootherstep';

function shapes(speedUp: Easing): Record<Shape, Easing> {
  const slowDown: Easing = (t) => 1 - speedUp(1 - t);
  const join =
    (first: Easing, second: Easing): Easing =>
    (t) =>
      t < 0.5 ? first(2 * t) / 2 : 0.5 + second(2 * t - 1) / 2;
  return {
    In: exact(speedUp),
    Out: exact(slowDown),
    InOut: exact(join(speedUp, slowDown)),
    OutIn: exact(join(slowDown, speedUp)),
  };
}

const numbered: Record<string, Easing> = { ...plain };
for (const [family, speedUp] of Object.entries(accelerations)) {
  for (const [shape, curve] of Object.entries(shapes(speedUp))) numbered[family + shape] = curve;
}

/** The curves by name, each a plain function of t: `easings.quadInOut(0.5)`. */
export const easings = { ...numbered, smootherstep } as Readonly<Record<EasingName, Easing>>;

/** Tables name a curve by its place in this list, beginning with 1; 0 stands for none. */
export const easingNames = Object.keys(numbered) as readonly EasingName[];

export const easingByNumber = (number: number): EasingName | null => easingNames[number - 1] ?? null;
