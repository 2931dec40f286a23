/** The two rings of the wheel. Their first places stand left of the pointer, which is at the top. */
export const INNER = { places: 8, radius: 125, first: 1 } as const;
export const OUTER = { places: 10, radius: 235, first: 0 } as const;
/** The place of the inner ring that holds nothing, and leads to the outer one. */
export const LINK = 7;

export type Ring = typeof INNER | typeof OUTER;

/** Where a reward stands while its ring isn't turned: its angle from the top, counter-clockwise. */
export const placeOf = ({ places, first }: Ring, slot: number): number => ((slot + first) * 360) / places;

/** How far a ring has turned when the slot is at the pointer. */
export const angleOf = (ring: Ring, slot: number): number => -placeOf(ring, slot) % 360;

/** The slots from one to another; the same again takes a full turn. */
export const stepsOf = ({ places }: Ring, from: number, to: number): number =>
  to > from ? to - from : places - (from - to);
