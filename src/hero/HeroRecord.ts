/** Attribute key to value; see `PropertyMgr` for the two forms of the keys. */
export type AttrMap = Record<string, number>;

/** One unit of a player, or a preview that is shown like one. */
export interface HeroRecord {
  id: number;
  /** Tells copies of one unit apart; contains "h_". */
  idAlias: string;
  num: number;
  level: number;
  /** Given by a sync slot; counts instead of `level` unless 0. */
  syncLevel: number;
  steps: number;
  /** Counts instead of `steps` unless missing or 0. */
  syncHeroSteps?: number;
  star: number;
  /** 1 while the player keeps the unit from being used as material. */
  lock: number;
  skin: number;
  race: number;
  job: number;
  /** By position. */
  wearEquipMap: Record<string, { idAlias: string }>;
  wearChipMap: Record<string, { idAlias: string }>;
  driverIdAlias: string;
  pilotIdAlias: string;
  pibroIdAlias: string;
  /** Computed by the client. */
  attr?: AttrMap;
  combat?: number;
}
