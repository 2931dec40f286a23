/** The resources that code names; all others come from tables. */
export const GOLD = 2;
export const DIAMOND = 3;
export const ENERGY = 4;
