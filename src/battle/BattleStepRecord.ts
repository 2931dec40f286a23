/** The server writes flags as numbers or as booleans. */
export type Flag = boolean | 0 | 1;

/** What a step can be, and what its body then holds. */
export interface StepBodies {
  /** A new round begins, from 1. */
  round: number;
  /** An action with everything that it causes stands between these two. */
  begin: 1;
  end: 1;

  shipSkill: SkillBody;
  skill: SkillBody;
  reinforceSkill: SkillBody;
  exSkill: SkillBody;

  summonSkill: SummonBody;
  /** A unit of the reserve enters. */
  reserveHero: { id: number; teamId: number; pos: number };
  /** A summoned unit becomes visible. */
  summonShow: { id: number };
  modifyPos: { id: number; pos: number };

  buffAdd: BuffBody;
  buffRemove: Pick<BuffBody, 'uniqueId' | 'buffId' | 'id' | 'teamId'>;
  /** The instance has these turns and layers from now on. */
  buffFlush: Pick<BuffBody, 'uniqueId' | 'buffId' | 'id' | 'teamId' | 'turn' | 'layer'>;
  /** The unit's buffs of these stages have one turn less. */
  subHeroBuffTurn: { id: number; teamId: number; stageArr?: number[] };
  buffAttr: object;
  buffCtrl: object;
  buffState: object;
  buffArea: object;
  modifyHp: ModifyHpBody;
  /** A change of the side's ship energy. */
  changeEnergy: { teamId: number; energyChange: number };
}

/**
 * One step of a fight. Exactly one kind is set:
 *
 *     if (step.skill) playHeroSkill(step, step.skill);
 */
export type BattleStepRecord = Partial<StepBodies> & {
  /** Its place in the fight, for log lines and for what refers to it. */
  index?: number;
  /** The actor stays where it is, for its next skill follows at once. */
  bChaseHitNextSkill?: Flag;
};

/** The steps in which somebody acts. */
export const ACTIONS = ['shipSkill', 'skill', 'reinforceSkill', 'exSkill'] as const;

export const actionOf = (step: BattleStepRecord | undefined): SkillBody | undefined =>
  step && (step.shipSkill ?? step.skill ?? step.reinforceSkill ?? step.exSkill);

export interface SkillBody {
  skillId: number;
  /** Who acts; of a ship only the side is known. */
  id: number;
  teamId: number;
  pos: number;
  surplusHp: number;
  /** Of ships: the change of their energy. */
  energyChange?: number;
  defHeroInfoArr: SkillTarget[];
  /** Units that are touched and not changed. */
  defIdArr?: number[];
  /** Nothing moves, only the changes are shown. */
  bPassiveSkill?: Flag;
  /** In how many segments the changes land. */
  hitNum?: number;
  /** One of several skills that are shown as one. */
  doubleHit?: Flag;

  /** The targets by segment. */
  c_defSegmentArr?: SkillTarget[][];
  /** The steps of the whole chain, a group for each of its skills. */
  mergeDoubleHitRecord?: BattleStepRecord[][];
  /** The steps of kind `modifyHp` that land with one of the segments. */
  c_afterModifyHp?: BattleStepRecord[];
}

/** Losses are negative. */
export interface ValueChanges {
  hp: number;
  hpShield?: number;
  lifeShield?: number;
  atkShield?: number;
  hpArmor?: number;
}

/** What an action does to a unit; one entry for each unit and segment. */
export interface SkillTarget extends ValueChanges {
  id: number;
  teamId: number;
  pos: number;
  surplusHp: number;
  surplusHpShield?: number;
  surplusHpArmor?: number;
  bMiss?: Flag;
  bCritHit?: Flag;
  bHpCache?: Flag;
  bForbidCure?: Flag;
  bSacerd?: Flag;
  /** 1 or 2: the mark of the counter-relation. */
  restrain?: number;
  /** The segment in which it lands, 1 when missing. */
  hitCount?: number;
  shareDefHeroInfoArr?: DamageShare[];
  /** Further units that stay visible meanwhile. */
  otherDefHeroInfoArr?: { id: number }[];

  /** What follows the hit, one entry per tick: on the target … */
  defSubHpArr?: number[];
  defSubHpShieldArr?: number[];
  defSubLifeShieldArr?: number[];
  defSubAtkShieldArr?: number[];
  defSubHpArmorArr?: number[];
  defAddHpArr?: number[];
  /** … and on the one who hit it. */
  atkSubHpArr?: number[];
  atkSubHpShieldArr?: number[];
  atkSubLifeShieldArr?: number[];
  atkSubAtkShieldArr?: number[];
  atkSubHpArmorArr?: number[];
  atkAddHpArr?: number[];
  buffTypeId?: number;

  /** How much has been shown already. */
  c_hpDamPercentTotal?: number;
  c_hpDamTotal?: number;
  c_show_hpArmor?: number;
  c_show_hpShield?: number;
  c_show_lifeShield?: number;
  c_show_atkShield?: number;
}

/** A unit that takes a part of the damage for the target. */
export interface DamageShare extends ValueChanges {
  id: number;
  teamId: number;
  bSacerd?: Flag;
  bCritHit?: Flag;
  /** The buff that makes it share. */
  buffId: number;
}

export interface SummonBody {
  /** Who summons. */
  id: number;
  heroInfoArr?: SummonedHero[];
}

export interface SummonedHero {
  id: number;
  /** Of table `monster`, or of table `hero` when it copies a player's unit. */
  heroId: number;
  teamId: number;
  /** 0: it stands beside its summoner and follows it. */
  pos: number;
  hp: number;
  hpMax: number;
  level?: number;
  job?: number;
  race?: number;
  /** The unit that it copies, or 0. */
  copyId?: number;
}

export interface BuffBody {
  /** Names this one instance within the fight. */
  uniqueId: number;
  buffId: number;
  /** Who carries it; of area buffs the side does. */
  id: number;
  teamId: number;
  /** Who gave it. */
  srcId: number;
  turn: number;
  layer: number;
  /** What an area buff adds to the shields and the armour that the side shares, for as long as it lasts. */
  hpShield?: number;
  lifeShield?: number;
  atkShield?: number;
  hpArmor?: number;
}

/** A change outside of hits, such as burning. */
export interface ModifyHpBody {
  id: number;
  hp: number;
  surplusHp: number;
  bHpCache?: Flag;
  buffId?: number;
  /** Set when it lands with that segment of the action before it. */
  hitCount?: number;
}
