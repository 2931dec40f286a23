/** What the records of pieces tell of their wearer. */
export interface Wearable {
  /** 1 while a unit wears it. */
  isWear: number;
  /** The key of that unit. */
  toHeroIdAlias?: string;
  /** Set while the player keeps it from being used up. */
  lock?: number;
}

export const isFree = ({ isWear, toHeroIdAlias }: Wearable): boolean => isWear !== 1 && !toHeroIdAlias;
