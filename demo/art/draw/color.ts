const channels = (color: string): [number, number, number] => {
  const n = Number.parseInt(color.slice(1), 16);
  return [n >> 16, (n >> 8) & 255, n & 255];
};

/** `color` moved towards `other` by `amount` (0 to 1); both are written "#rrggbb". */
export function mix(color: string, other: string, amount: number): string {
  const a = channels(color);
  const b = channels(other);
  let n = 0;
  for (let i = 0; i < 3; i++) n = (n << 8) | Math.round(a[i] + (b[i] - a[i]) * amount);
  return `#${n.toString(16).padStart(6, '0')}`;
}

/** Light is a little warm, shadow is deep blue: everything stands in the same space. */
export const lighten = (color: string, amount: number) => mix(color, '#fff8ec', amount);
export const darken = (color: string, amount: number) => mix(color, '#07111f', amount);

export const ACCENT = '#3fd0e0';
export const STEEL = '#5f7690';
/** The metal that things are made of, and what is dark about them. */
export const IRON = '#7f90a3';
export const COAL = '#2c3948';

/** Grades of items and units, from plain to rare; grade 0 is an empty slot. */
export const QUALITY = ['#53657a', '#8d9fae', '#5fcf7a', '#4aa3ff', '#b47cff', '#ffa53d', '#ff5d5d', '#ffe27a'];

export const quality = (grade: number) => QUALITY[Math.max(0, Math.min(QUALITY.length - 1, grade))];

/** The six camps of units. */
export const RACE = ['#8fa3b8', '#e0704a', '#4fa8e8', '#5fc08a', '#f0c552', '#a878f0', '#e8eef4'];
