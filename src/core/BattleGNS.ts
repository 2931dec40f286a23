/** What a floating number over a unit tells. */
export enum HP_CHANGE_TYPE {
  add = 1,
  sub = 2,
  /** A critical hit. */
  subBaoji = 3,
  subBuff = 4,
  /** What shields and armour took. */
  shield = 5,
  sacerd = 6,
}

/** The side that a line-up is saved and used for. */
export enum BATTLE_MODE {
  ATTACK = 1,
  DEFENSE = 2,
  ATTACK_READY = 3,
}

/** What is fought over: the first part of every map id and the key of every decision per mode. */
export enum BATTLE_SCENE {
  MAIN = 1,
  PVP_ING = 3,
  PVP_QUALIFYING = 4,
  PVE_FORT = 10,
  PVE_VIR = 11,
  PVE_ANNI = 12,
  /** The forgotten land, though servers keep it as `pveRiftData`. */
  PVE_PLANE = 13,
  /** The dimension war. */
  PVE_RIFT = 14,
  PVE_FORTRESS = 15,
  PVE_BATTLE = 16,
  GUILD_BOSS = 17,
  GUILD_WAR = 18,
  PVP_ELITE = 19,
  GUILD_ADV = 20,
  PVE_HUNT = 21,
  PVE_TASK_HUNT = 22,
  PVP_TOP = 23,
  PVP_DUEL = 26,
  HERO_SKIN_TEST = 24,
  HERO_TEST = 25,
  FRIEND_BATTLE = 27,
  PVE_MINE = 28,
  GUILD_WAR_NEW = 29,
  PVP_COLSTAR = 30,
  PVE_THUNDERSPACE = 31,
  NEW_WORLD = 32,
  PVE_ABYSS = 33,
  PVE_SOLO_FORT = 34,
  PVE_FANTASY = 35,
  PVE_TACTIC = 36,
  PVP_PEAK = 37,
  WIZARDTRIAL_BATTLE = 101,
  ACTIVITY_BOSS = 500,
  STORY = 501,
  SIMULATE_ARENA = 526,
  ACTIVITY_INFINITE = 513,
  ACTIVITY_ASSISTANCE = 517,
  ACTIVITY_KILLBOSS = 566,
  ACTIVITY_TRIAL = 576,
  SPECIAL_TRAINING = 1531,
  TREASUREHALL_UNREAL = 102,
  TREASUREHALL_REAL = 103,
  MEMORYCORRIDOR = 104,
  BOSSCAMPAIGN = 105,
  SNOWSECRET = 108,
  TRAVEL = 109,
  TEST = 10000,
  STRATEGY = 999999,
  FORMATION_1 = 901,
  FORMATION_2 = 902,
  FORMATION_3 = 903,
  FORMATION_4 = 904,
  FORMATION_5 = 905,
  /** Nothing is fought there: the units that the player shows in the profile. */
  SHOWCASE = 999,
}

/** How the battle being played was entered. */
export enum BATTLE_PROCESS {
  embattle_battle = 1,
  /** Resumed after it was left or after a new login. */
  backBattleing = 2,
  /** A stored report: nothing is sent to the server at its end. */
  battleVideo = 3,
}

/** What kind of unit an entry of a battle report is. */
export enum BD_HeroType {
  hero = 1,
  monster = 2,
  summon_monster = 3,
  /** A summoned copy of a player's unit. */
  summon_hero = 4,
  exSkillHero = 5,
  reinforce = 6,
}

/** The slots of a side: three columns of three, the front one first. */
export const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
