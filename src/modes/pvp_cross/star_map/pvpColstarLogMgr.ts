/*
 * Keeps the events of the war in three lists and translates an event into a text key with its
 * parameters. Pushed records enter through the two classify methods, which empty the lists where
 * needed and put each complete event in front. Readers take the lists through the getters and pass
 * single events to getLogsI18nInfo, which looks up the kind in WORDS and fills its parts by means
 * of PARTS.
 */
import { Invoke } from '@/core/services';
import type { Written, WrittenText } from '@/core/written';
import { ofPlayer } from '@/net/loginData';
import { asNow } from '@/player/asNow';
import { asName } from '@/player/playerName';
import type { ColstarData } from './colstarRecords';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';

/** Something that has happened in the war. */
export interface ColstarEvent {
  /**
   * Can come as a string, so it goes through Number before it is compared or looked up.
   */
  cmdNum: number | string;
  data: {
    /** Who did it, with which team (from 0 on), for which camp. */
    userId?: number;
    nickname?: Written;
    index?: number;
    campId?: number;
    srcCampId?: number;
    /** To whom. */
    otherUserId?: number;
    otherNickname?: Written;
    otherIndex?: number;
    otherCampId?: number;
    strongPointId?: number;
    battleCount?: number;
    createTime?: number;
  };
}

/**
 * The order of the keys decides the order of the log: JavaScript walks whole-number keys upwards
 * and others as they were inserted.
 */
export type ColstarEvents = Readonly<Record<string, ColstarEvent>>;

/**
 * The same number as the entry in WORDS for a team that somebody else has sent.
 */
const DISPATCH = 4;

/** Whether a change empties or deletes it. */
export const isCleared = (part: object | undefined): boolean => part !== undefined && Object.keys(part).length === 0;

/**
 * Drops entries without a kind or without data, so the code after it can read event.data freely. A
 * missing record counts as one without events.
 */
const whole = (events: ColstarEvents = {}): ColstarEvent[] =>
  Object.values(events).filter((event) => event?.cmdNum !== undefined && event.data);

/** What has happened in the war, the newest first: to the player, on the whole map, and to teams that others sent. */
@ofPlayer
export class pvpColstarLogMgr {
  private static mine: ColstarEvent[] = [];
  private static all: ColstarEvent[] = [];
  private static dispatched: ColstarEvent[] = [];

  /**
   * Arrow functions that name the class instead of using this, so they can be passed around on
   * their own, as pvpColstarLog does.
   */
  static getMyLogs = (): readonly ColstarEvent[] => pvpColstarLogMgr.mine;
  static getAllLogs = (): readonly ColstarEvent[] => pvpColstarLogMgr.all;
  static getDispatchLogs = (): readonly ColstarEvent[] => pvpColstarLogMgr.dispatched;

  static clearMyLogs(): void {
    pvpColstarLogMgr.mine = [];
    pvpColstarLogMgr.dispatched = [];
  }

  static clearLogs(): void {
    pvpColstarLogMgr.all = [];
  }

  /** Takes the player's own events: all of them, or those that are new. */
  static classifyMyLog(events: ColstarEvents | undefined, isFull: boolean): void {
    // An empty record means deletion, while an undefined one means no change and leaves the lists
    // alone.
    if (isFull || isCleared(events)) pvpColstarLogMgr.clearMyLogs();
    const { userId } = Invoke.userData.getUserInfo();
    // Each event goes to the front: keys 7 and 8 end up as 8, 7, ahead of what was there. The two
    // tests are independent, so an event can land in both lists or in neither.
    for (const event of whole(events)) {
      if (event.data.userId === userId) pvpColstarLogMgr.mine.unshift(event);
      const isSent = Number(event.cmdNum) === DISPATCH && event.data.otherUserId === userId;
      if (isSent) pvpColstarLogMgr.dispatched.unshift(event);
    }
  }

  /** Takes those of the whole map. */
  static classifyLog({ mapDataMap }: ColstarData, isFull: boolean): void {
    // A change can empty the whole map data or just its events; either one clears the list. A
    // change that doesn't mention the events keeps it.
    if (isFull || isCleared(mapDataMap) || isCleared(mapDataMap?.eventRecoedMap)) pvpColstarLogMgr.clearLogs();
    // pvpColstarNotice takes the first entry for the newest, so new ones have to go in front.
    for (const event of whole(mapDataMap?.eventRecoedMap)) pvpColstarLogMgr.all.unshift(event);
  }

  static getLogsI18nInfo({ cmdNum, data }: ColstarEvent): { str: string; params: (string | WrittenText)[] } {
    // For kind 3 with index 2 this gives colstar_move and four parameters: camp, name, point and
    // "3". An unknown kind gives no parameters instead of failing. WORDS and PARTS are set up
    // after the class, so this can't be called while the module loads.
    const [str, ...fields] = WORDS[Number(cmdNum)] ?? [''];
    return { str, params: fields.map((field) => PARTS[field](data)) };
  }
}

/**
 * Marks a key inside a parameter as text that itself needs translating.
 */
const inner = (key: string | 0): string => (key ? `<LAN>${key}</LAN>` : '');
const camp = (id: number | undefined): string => inner(cfg.getCampName(id));
/**
 * Players see teams counted from 1: index 0, or none at all, becomes "1".
 */
const team = (index = 0): string => String(index + 1);

/**
 * The use of satisfies keeps the exact names, so the compiler rejects an entry in WORDS that names
 * an unknown part.
 */
const PARTS = {
  camp: ({ campId }) => camp(campId),
  from: ({ srcCampId }) => camp(srcCampId),
  others: ({ otherCampId }) => camp(otherCampId),
  point: ({ strongPointId }) => (strongPointId ? inner(cfg.getPointName(strongPointId)) : ''),
  name: ({ userId, nickname }) => asName(asNow({ userId, nickname }).nickname),
  // Renamed to the fields that asNow takes, so that both players' names are made in the same way.
  other: ({ otherUserId: userId, otherNickname: nickname }) => asName(asNow({ userId, nickname }).nickname),
  team: ({ index }) => team(index),
  otherTeam: ({ otherIndex }) => team(otherIndex),
  // A count of 0 counts as missing here and reads as 1.
  battles: ({ battleCount }) => String(battleCount || 1),
} satisfies Record<string, (data: ColstarEvent['data']) => string | WrittenText>;

/** The text key of each kind of event, and what it names. */
const WORDS: Readonly<Record<number, readonly [key: string, ...parts: (keyof typeof PARTS)[]]>> = {
  1: ['colstar_alliance_success', 'camp'],
  2: ['colstar_alliance_dismiss'],
  3: ['colstar_move', 'camp', 'name', 'point', 'team'],
  4: ['colstar_move_player', 'camp', 'name', 'other', 'point', 'otherTeam'],
  11: ['colstar_capture', 'camp', 'name', 'point', 'camp', 'team'],
  12: ['colstar_atk_lose2', 'camp', 'name', 'other', 'point', 'camp', 'team', 'otherTeam'],
  13: ['colstar_atk_win1', 'camp', 'name', 'from', 'other', 'point', 'team', 'otherTeam'],
  14: ['colstar_atk_win2', 'camp', 'name', 'from', 'other', 'point', 'team', 'otherTeam'],
  15: ['colstar_atk_lose1', 'camp', 'name', 'other', 'point', 'team', 'otherTeam'],
  16: ['colstar_atk_lose3', 'others', 'other', 'battles', 'others', 'team'],
};
