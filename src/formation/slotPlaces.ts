/** The own side's slots on the line-up screen, as its field is painted; the enemy's are their mirror image. */
const PLACES: readonly (readonly [x: number, y: number])[] = [
  [-120, -150],
  [-105, -50],
  [-90, 40],
  [-275, -150],
  [-250, -50],
  [-225, 40],
  [-430, -150],
  [-395, -50],
  [-360, 40],
];
/** By row, from the nearest to the farthest. */
const SCALES = [1, 0.9, 0.8];

export function getHeroPosition(_formationId: number, teamId: number, slot: number): { x: number; y: number } {
  const [x, y] = PLACES[slot - 1]!;
  return { x: teamId === 1 ? x : -x, y };
}

export const getHeroScale = (slot: number): number => SCALES[(slot - 1) % 3]!;
