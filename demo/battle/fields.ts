const [FIRST, FIELDS] = [40, 15];

/**
 * The field of a battle, by its mode and the chapter, boss or floor: whoever gets further or goes elsewhere sees another.
 * The first chapter has the one that all other fights take.
 */
export const fieldOf = (scene: number, part = 1): string =>
  `battle3dMap_${String(FIRST + ((8 + scene + part) % FIELDS)).padStart(3, '0')}`;

/** Of one floor in so many that follow each other. */
const FLOORS = 10;
export const fieldAt = (scene: number, floor: number): string => fieldOf(scene, Math.ceil(floor / FLOORS));
