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
  wearEquipMap: Record<string, WornPiece>;
  wearChipMap: Record<string, WornPiece>;
  driverIdAlias: string;
  pilotIdAlias: string;
  pibroIdAlias: string;
  /** The levels of its refit skills, by direction and row of `awaken_skill`. A unit is refit in one direction. */
  repackMap?: Record<string, Record<string, number>>;
  reformLev?: number;
  /** By kind of reform, with the group that it carries; those that are open to the unit. */
  reformMap?: Record<string, { groupId?: number }>;
  /** The academy skill that it has inherited. */
  inheritSkillId?: number;
  /** How far it is awakened; all copies of a unit are. See `setDefineProperty` of `heroData`. */
  exclusiveData?: AwakeningData;
  exclusiveMap?: Record<string, { type?: number; exclusiveId?: number; strongLevel?: number }>;
  /** Reckoned by the client. */
  attr?: AttrMap;
  combat?: number;

  /** For developers, who compare with the server's figures: ask for the sums behind `attr` and `combat`. */
  is_debug_out_attr?: boolean;
  is_debug_out_combat?: boolean;
  debug_out_attr?: Record<string, AttrMap>;
  debug_out_combat?: Record<string, number>;
}

/** A piece that a unit wears, and where: equipment from 1 on, chips from 0 on. */
export interface WornPiece {
  idAlias: string;
  pos: number;
  id?: number;
}

export interface AwakeningData {
  active?: number;
  starExp?: number;
  starLevel?: number;
}
