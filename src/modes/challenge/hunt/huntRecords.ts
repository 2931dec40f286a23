import type { ItemAmount } from '@/bag/ItemAmount';
import type { Written } from '@/core/written';

type IdMap<T> = Readonly<Record<string, T>>;

/** What the server keeps of the player's hunt. A period has four maps, by their index from 1 on. */
export interface HuntRecord {
  /** From 1 to 5, with the level within the grade. */
  gradeLev: number;
  gradeMinLev: number;
  /** When the player was graded; 0 for one who wasn't yet. */
  gradeTime: number;
  mapData: IdMap<HuntMapRecord>;
  /** Who was recruited, with the traits that came along. */
  heroMap: IdMap<{ heroId: number; buffArr?: readonly number[] }>;
  /** By race. */
  campLevMap: IdMap<{ level: number }>;
  taskData: IdMap<HuntTaskRecord | null>;
  /** The items of the treasures that the player owns. */
  treasureArr: readonly number[];
  /** The traits bought; without a unit they are for all. */
  buyBuffArr: readonly HuntTrait[];
  publishTaskEndChallenge?: HuntTaskEnd;
  /** Since when idle rewards have been piling up. */
  hookTime: number;

  /** Who is offered at first, and whether that was decided. */
  firstCallHeroArr: readonly number[];
  isFirstCalled: boolean;
  generalCallHeroCount: number;
  generalCallHeroMap: IdMap<{ heroId: number; buffArr: readonly number[] }>;
  callRefreshNum: number;
  callRefreshTime: number;

  fetterLev: number;
  todayFetterLev: number;
  fetterUserMap: IdMap<HuntUser>;
}

export interface HuntMapRecord {
  /** The leader is beaten. */
  bFinished: boolean;
  finalEventId: number;
  /** The player fights with a second team there. */
  bGroup2?: boolean;
  /** By the number of each on the map. */
  eventMap: IdMap<HuntEventRecord>;
  charMap: IdMap<HuntShopRecord>;
  /** The treasures between which an event lets one choose. */
  selectTreasureMap: IdMap<readonly number[]>;
}

export interface HuntEventRecord {
  eventId: number;
  bFinished: boolean;
  finishTime: number;
}

export interface HuntShopRecord {
  shopRefreshNum: number;
  /** What is offered, by trait; anything but a record was sold. */
  charData: IdMap<{ heroId?: number } | number>;
}

export interface HuntTrait {
  charId: number;
  heroId?: number;
}

export interface HuntUser {
  userId: number;
  flag: string | number;
  gameId?: number;
  nickname?: Written;
}

/** Kinds of events on a map. */
export enum HuntEventType {
  Fight = 1,
  Elite = 2,
  Shop = 3,
  Treasure = 4,
  Miner = 5,
  Boss = 6,
}

export enum HuntTaskType {
  Fetter = 1100,
  /** A leader that the player may call others to. */
  Boss = 1101,
  /** One to which another player has called. */
  BossPublic = 1102,
}

export interface HuntTaskRecord {
  type: HuntTaskType;
  taskId: number;
  progress: number;
  totalProgress: number;
  isReceive: boolean;
  ext1100?: { fetterUserMap: IdMap<HuntUser> };
  ext1101?: { npcId: number; bCanPublish: boolean; publishTime: number };
  ext1102?: { publishUserInfo: HuntUser; mapIndex: number; finalEventId: number; npcId: number };
}

/** The leader of a task was beaten, and its reward waits. */
export interface HuntTaskEnd {
  bCanEndChallenge: boolean;
  mapIndex: number;
  finalEventId: number;
  finishUserInfo: Required<HuntUser> & { flag: string };
  maxScoreHeroId: number;
}

export interface HuntTeam {
  teamUserId: number;
  createTime: number;
  /** 0 while somebody is missing. */
  fullTime: number;
  finalEventId: number;
  userMap: IdMap<HuntUser & { nickname: Written }>;
}

declare module '@/player/userInfo' {
  interface UserInfo {
    pveHuntData: HuntRecord;
  }
}

declare module '@/core/tables' {
  interface Tables {
    fb_hunt_config: { name: string; value: readonly (number | ItemAmount)[] };
    fb_hunt_map: { map_id: number; openday: number };
    fb_hunt_event: {
      event_id: number;
      event_type: HuntEventType;
      event_name: string;
      advantage_desc: string;
      weak_desc: string;
      race_icon: number;
      unit_id: number;
    };
    fb_hunt_finalevent: { event_id: number; event_name: string; unit_id: number };
    /** What the events of a kind bring. */
    fb_hunt_reward: { event_type: HuntEventType; reward: readonly ItemAmount[] };
    fb_hunt_hang: { lev: number; map_id: number; item: readonly ItemAmount[] };
    fb_hunt_camplev: {
      lev: number;
      race: number;
      hp_max_per: number;
      atk_per: number;
      /** Of the next level; none at the highest. */
      cost: readonly ItemAmount[];
    };
    /** Traits: `type` 1 is good for a unit, anything else isn't. */
    fb_hunt_char: { skill_passive_id: number; hero: number; desc: string; type: number };
    fb_hunt_charshop: { skill_passive_id: number; price: readonly ItemAmount[] };
    fb_hunt_task: { lev: number; task_id: readonly number[]; add_buff_num: number };
    fb_hunt_treasure: { item: number; type: readonly (readonly number[])[]; is_forever: number };
  }
}
