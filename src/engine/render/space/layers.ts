/** Under this name 3D is drawn over the 2D layout; all other layers lie below it, or at their place in it. */
const ABOVE = '3d_above_ui';
const MOST = 32;

const numbers = new Map<string, number>([
  ['', 0],
  [ABOVE, 1],
]);

/** The bit of a render layer; names beyond the graphics library's 32 share the default one. */
export function layerBit(name: string): number {
  let number = numbers.get(name);
  if (number === undefined) {
    number = numbers.size < MOST ? numbers.size : 0;
    numbers.set(name, number);
  }
  return (1 << number) >>> 0;
}

export const bitsOf = (names: readonly string[] | null): number =>
  names ? names.reduce((bits, name) => bits | layerBit(name), 0) : -1;

export const ABOVE_LAYOUT = layerBit(ABOVE);
export const BELOW_LAYOUT = ~ABOVE_LAYOUT;
