/** What an item is: column `itemType` of its row. */
export enum ItemType {
  equip = 2,
  unit = 3,
  chip = 4,
  reinforce = 5,
  /** A unit's id followed by its stars. */
  starUnit = 6,
  relic = 7,
  artifact = 9,
  driver = 10,
  robot = 11,
  collection = 12,
}

/** Whether an item is a unit, with or without stars of its own. */
export const isUnitType = (type: number | string | null | undefined): boolean =>
  type === ItemType.unit || type === ItemType.starUnit;

/** Whether it is a robot that supports the teams, or goes along with a unit. */
export const isRobotType = (type: number | string | null | undefined): boolean =>
  type === ItemType.reinforce || type === ItemType.robot;

/** What becomes of it when it is used: column `useType`. */
export enum UseType {
  /** Gives what `itemUse` says. */
  use = 1,
  /** So many pieces make a unit. */
  heroPiece = 4,
  /** So many pieces make a thing that the player chooses. */
  choicePiece = 14,
  /** Posted to the player. */
  posted = 16,
  /** Gives the choice of an instructor in the academy. */
  collegeCard = 18,
  /** So many pieces make a relic, or a robot. */
  relicPiece = 20,
  robotPiece = 21,
}

/** The tabs of the bag: column `bagType`. */
export enum BagType {
  all = 0,
  equip = 1,
  use = 2,
  piece = 3,
  chip = 7,
}
