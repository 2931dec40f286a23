/** The own side's slots on the line-up screen, as its field is painted; the enemy's are their mirror image. */
const PLACES: readonly (readonly [x: number, y: number])[] = [
  [-118, -172],
  [-104, -62],
  [-92, 34],
  [-278, -172],
  [-252, -62],
  [-228, 34],
  [-438, -172],
  [-400, -62],
  [-364, 34],
];
/** By row, from the nearest to the farthest. */
const SCALES = [1, 0.9, 0.8];

export function getHeroPosition(_formationId: number, teamId: number, slot: number): { x: number; y: number } {
  const [x, y] = PLACES[slot - 1];
  return { x: teamId === 1 ? x : -x, y };
}

export const getHeroScale = (slot: number): number => SCALES[(slot - 1) % 3];

export const getHeroMinScale = (): number => Math.min(...SCALES);
export const getHeroMaxScale = (): number => Math.max(...SCALES);
