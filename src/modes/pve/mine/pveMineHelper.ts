/*
 * Holds what the client knows of the mine and answers the views' questions about it. The player's
 * own record and the season's shared world are the sources; both are given `changed`, which
 * recounts the reminders and emits the update event. Views read through the static methods and
 * share one selected floor and area, which `enter` or the setters choose. Loading the module also
 * registers the reminders, the jump commands, the entry in the list of modes and the steps of a
 * mine battle.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { HOUR } from '@/core/TimeTool';
import type { Written } from '@/core/written';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { PlayerHead } from '@/player/headPrefab';
import { onJumpCommand } from '@/player/jumpRules';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';
import { OPENS_IN } from '@/ui/widgets/countdown';
import { seasonRecord, userRecord } from '../hub/modeRecord';
import { modeStates } from '../hub/timedModes';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';

declare module '@/player/userInfo' {
  interface UserInfo {
    pvpMineData: MineData;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    pvpMineData: MineWorld;
  }
}

/** What the server keeps of the player. */
interface MineData {
  /** The highest floor whose guard was beaten. */
  layer?: number;
  /** The point that the player holds: its floor, 0 for none, and its area. */
  mineLayer?: number;
  mineId?: number;
  /**
   * Read by value and ordered by time stamp, so the keys carry no meaning for the views.
   */
  actionRecordMap?: Record<string, MineActionRecord>;
  /** Today's plunders. */
  robTime?: number;
  /** Since when the floor's income gathers. */
  hangStart?: number;
  /** The time that counted in the mine today, up to the moment since which the present point counts. */
  dayTime?: number;
  /**
   * While this is set, the time since then is added to `dayTime`; 0 or missing adds nothing.
   */
  holdStart?: number;
  /**
   * Until this moment the player may not take a point, though plundering is not held up by it.
   */
  protectEnd?: number;
}

/** What happened to the player's points and attacks. */
export interface MineActionRecord {
  /**
   * Selects marker and text in the list of records; type 4 also lights the reminder of a lost
   * point.
   */
  type: number;
  timeStamp: number;
  /** The other player; missing where nobody held the point. */
  userId?: number;
  nickname?: Written;
  points?: number;
  battleUuid?: string;
}

export interface MineSeasonTime {
  startTime: number;
  settleTime: number;
  endTime: number;
}

/** Who holds a point. */
export interface MineHolder extends PlayerHead {
  userId: number;
  nickname: Written;
  combat: number;
  gameId: number;
  guildId?: number;
  guildName?: Written;
  guildFlag?: string;
}

export interface MinePointInfo {
  /**
   * Looked up together with floor and area, so it has to be unique within one area.
   */
  mineItemId: number;
  /** Missing where the computer defends it. */
  userId?: number;
  userInfo?: MineHolder;
  protectEnd?: number;
  /** How often its holder was plundered. */
  robbedTimes?: number;
}

interface MineArea {
  buffLevel: number;
  /** 0.155 stands for 15.5 %. */
  buffUp: number;
  points: readonly MinePointInfo[];
}

/** What all players of the mine share. */
interface MineWorld {
  season?: MineSeasonTime;
  /** By floor and area. */
  floors?: Record<number, Record<number, MineArea>>;
}

/** What is fought for. */
export enum MineBattle {
  /**
   * After this kind of battle the floor is selected anew; after a battle for a point the selection
   * stays.
   */
  guard = 1,
  point = 2,
}

/**
 * While this feature is locked, the mine's three reminders count 0.
 */
const FEATURE = 134;
const SCENE = BATTLE_SCENE.PVE_MINE;
const FOLDER = 'mainScene/prefabs/pveMine/';
const ROUTES = 'game.pvpMineHandler.';
const LOST_POINT = 4;
/** So much income is worth a visit. */
const REWARD_WAITS = 6 * HOUR;

const NOBODY: MineHolder = { userId: 0, nickname: '', combat: 0, gameId: 0 };
/**
 * A user id alone makes a point held: with id 7 and no user info the result is a holder 7 with an
 * empty name and combat 0. A missing id or 0 gives null.
 */
export const holderOf = ({ userId, userInfo }: MinePointInfo): MineHolder | null =>
  userId ? (userInfo ?? { ...NOBODY, userId }) : null;

const record = userRecord('pvpMineData', changed);
const world = seasonRecord('pvpMineData', 'on_pvp_mine_change', changed);

/**
 * These three reminders have conditions that read the records, so new data can switch them on or
 * off. The one for income also changes by mere passing of time, which `recountWhenDue` covers
 * below.
 */
function changed(): void {
  for (const red of [Red.pveMineOccupied, Red.pveMineRob, Red.pveMineReward]) ReminderProxy.changeValue(red);
  Invoke.Event.emit(Event.pveMineUpdate);
  Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
}

/**
 * Protection, season and income are measured by the server's clock, so a wrongly set device
 * doesn't shift them.
 */
const now = (): number => Invoke.userData.getServerTime();
const today = onceADay('pveMine_today');
/**
 * The user id keeps the read marks of two accounts on one device apart. It is built at each call
 * because the account isn't fixed when the module loads.
 */
const readKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_pveMine_read`;

/** The mine: players climb its floors and take points from each other, which all bring the same item. */
@ofPlayer
export class pveMineHelper {
  /**
   * 0 means that nothing was selected yet; a battle that ends in this state goes through `enter`
   * instead of straight to the map.
   */
  private static floor = 0;
  private static area = 0;
  /**
   * The latest loss seen so far. It never goes down, even when the record of that loss disappears.
   */
  private static occupiedMaxTime = 0;

  static getData = (): Readonly<MineData> => record;

  // ---- Entry

  static enter(reselect: boolean, done: () => void = () => {}): void {
    // The answer isn't awaited: the choice below uses the data at hand, and later data reaches the
    // views through the update event.
    pveMineHelper.requestEnter();
    pveMineHelper.todayEnterSaveTag();
    // Without a beaten guard there is no floor to show, so the way leads to the guard of floor 1.
    // `done` is handed on in both cases.
    if (pveMineHelper.getCurFloor() === 0) {
      pveMineHelper.openGuard(1, done);
      return;
    }
    pveMineHelper.enterAutoSelectFloorArea(reselect);
    openWanted(`${FOLDER}pveMine`, 'TopFullScreen', done);
  }

  /** The guard of a floor bars the way there. */
  static openGuard(lev: number, done: () => void = () => {}): void {
    openWanted(`${FOLDER}pveMineGuard`, 'TopFullScreen', ({ $pveMineGuard }) => {
      $pveMineGuard.setData({ lev });
      done();
    });
  }

  /** The player's own point comes first, then the highest floor. */
  static enterAutoSelectFloorArea(reselect: boolean): void {
    // Say the highest floor is 5 and the own point lies on floor 3 in area 2. Without `reselect`
    // the choice is floor 3, area 2; with it, floor 5 and the first area there that has a free
    // point. An own point without an area id also falls back to the first free area of its floor.
    const { mineLayer, mineId } = record;
    const isAtOwn = Boolean(mineLayer) && !reselect;
    pveMineHelper.floor = isAtOwn ? mineLayer! : pveMineHelper.getCurFloor();
    pveMineHelper.area = (isAtOwn && mineId) || firstFreeArea(pveMineHelper.floor);
  }

  /** The server tells the state of the mine by a push. */
  static requestEnter(): void {
    ask(`${ROUTES}enter`, {});
  }

  static todayEnterSaveTag(): void {
    // The visit turns the plunder reminder off for today, so it is recounted at once.
    today.done();
    ReminderProxy.changeValue(Red.pveMineRob);
  }
  static isTodayEnterSaveTag = (): boolean => today.isDone;

  // ---- Floors and areas

  static getCurFloor = (): number => record.layer ?? 0;
  static isExistNextFloor(): boolean {
    return Invoke.Config.getRowInfos('fb_mine_lev').some(({ lev }) => lev > pveMineHelper.getCurFloor());
  }

  static getSelectFloor = (): number => pveMineHelper.floor;
  /**
   * An area passed as undefined counts as left out and gives the first free one. The event comes
   * from `setSelectArea`, after both values are set, so no listener sees the new floor with the
   * old area.
   */
  static setSelectFloor(lev: number, area = firstFreeArea(lev)): void {
    pveMineHelper.floor = lev;
    pveMineHelper.setSelectArea(area);
  }
  static getSelectArea = (): number => pveMineHelper.area;
  static setSelectArea(area: number): void {
    pveMineHelper.area = area;
    Invoke.Event.emit(Event.pveMineUpdate);
  }

  /**
   * Integer keys of an object come in ascending order, so the areas do too; `firstFreeArea` relies
   * on this to find the lowest one.
   */
  static getMineAreaIdListByLev = (lev: number): number[] => Object.keys(world.floors?.[lev] ?? {}).map(Number);
  static getMineAreaCountByLev = (lev: number): number => pveMineHelper.getMineAreaIdListByLev(lev).length;
  static getMinePointInfoMap = (lev: number, area: number): readonly MinePointInfo[] | undefined =>
    world.floors?.[lev]?.[area]?.points;
  static getMineOccupiedCount = (lev: number): number => pointsOf(lev).filter(({ userId }) => userId).length;

  static getBuffLevel = (lev: number, area: number): number => world.floors?.[lev]?.[area]?.buffLevel ?? 0;
  static getBuffUpMultiple = (lev: number, area: number): number => world.floors?.[lev]?.[area]?.buffUp ?? 0;

  // ---- Points

  static getSelfMinePointFloor = (): number => record.mineLayer ?? 0;
  /**
   * Gives 0 for a user who holds no point in the known world, which callers treat as "no floor".
   */
  static getUserMinePointFloor(userId: number): number {
    const floors = Object.keys(world.floors ?? {}).map(Number);
    return floors.find((lev) => pointsOf(lev).some((point) => point.userId === userId)) ?? 0;
  }
  /** The area of that floor in which the point lies. */
  static getUserMinePointArea(lev: number, userId: number): number | undefined {
    const isHeldIn = (area: number) =>
      pveMineHelper.getMinePointInfoMap(lev, area)?.some((point) => point.userId === userId);
    return pveMineHelper.getMineAreaIdListByLev(lev).find(isHeldIn);
  }

  static getLeaveProtectTimeByPoint(lev: number, area: number, mineItemId: number): number {
    // An end at 10000 leaves 6000 when the clock says 4000, and 0 when it says 12000. An unknown
    // point counts as unprotected.
    const point = pveMineHelper.getMinePointInfoMap(lev, area)?.find((one) => one.mineItemId === mineItemId);
    return Math.max(0, (point?.protectEnd ?? 0) - now());
  }
  static getLeaveProtectTime = (): number => Math.max(0, (record.protectEnd ?? 0) - now());

  static getUserLeaveBePlunderCount(userId: number): number {
    const floors = Object.keys(world.floors ?? {}).map(Number);
    // With a limit of 3 and 2 plunders suffered, 1 is left. A user without a known point gets the
    // full limit.
    const point = floors.flatMap(pointsOf).find((one) => one.userId === userId);
    return Math.max(0, cfg.getBeRobbedTimes() - (point?.robbedTimes ?? 0));
  }

  static getUserOccupyPointValue(userId: number, done: (value: number) => void): void {
    // A reply without a value counts as 0.
    ask<{ pointValue?: number }>(`${ROUTES}getPointValue`, { userId }, (result) => done(result?.pointValue ?? 0));
  }

  // ---- Times and counts

  static getCurSeasonTime = (): MineSeasonTime | undefined => world.season;
  static isEnableTime(): boolean {
    // Without a season the start lies at infinity, so the mine is closed. Both bounds belong to
    // the open time; between settlement and end it is closed.
    const { startTime = Number.POSITIVE_INFINITY, settleTime = 0 } = world.season ?? {};
    return startTime <= now() && now() <= settleTime;
  }

  static getTodayRobTime = (): number => record.robTime ?? 0;
  static getRobTimeLeft = (): number => Math.max(0, cfg.getRobTimeMax() - pveMineHelper.getTodayRobTime());

  static getHangTime(): number {
    // A start ahead of the clock gives 0 instead of a negative time, and beyond the maximum
    // nothing more gathers.
    return record.hangStart ? Math.min(cfg.getHangMax(), Math.max(0, now() - record.hangStart)) : 0;
  }
  static getHookReward(done: (reply: RouteResponse<{ rewardArr?: ItemAmount[] }>) => void): void {
    // Success and failure go to the same callback, so the caller has to tell them apart by the
    // reply.
    askOr(`${ROUTES}getHookReward`, {}, done, done);
  }

  static getMineDayTotalTime(): number {
    // Finished time plus the running stretch: 2 hours before and a hold that began 1 hour ago make
    // 3 hours, unless the daily maximum is lower.
    const { dayTime = 0, holdStart = 0 } = record;
    return Math.min(cfg.getHangTimeDayMax(), dayTime + (holdStart ? now() - holdStart : 0));
  }

  // ---- Records

  static saveReadOccupiedTime(): void {
    // Losses up to this moment count as read, and the recount turns their reminder off.
    StorageEx.set(readKey(), now());
    ReminderProxy.changeValue(Red.pveMineOccupied);
  }
  static getReadOccupiedTime = (): number => StorageEx.getInt(readKey(), 0);

  static registerReminder(): void {
    // A reminder counts 1 or 0, not the number of occasions. The unlock check comes first, so the
    // condition isn't even evaluated for a locked feature.
    const count = (red: Red, isOn: () => boolean): void =>
      ReminderProxy.registerCommand(red, () =>
        UnlockManager.getInstance().isUnlockByCfgId(FEATURE) && isOn() ? 1 : 0,
      );
    // Losses at 100 and 300 with a last reading at 200 light the reminder, since 200 < 300; after
    // a reading at 300 it stays dark. Without any loss the former maximum is kept.
    count(Red.pveMineOccupied, () => {
      const lost = Object.values(record.actionRecordMap ?? {}).filter(({ type }) => type === LOST_POINT);
      const times = lost.map(({ timeStamp }) => timeStamp);
      pveMineHelper.occupiedMaxTime = Math.max(pveMineHelper.occupiedMaxTime, ...times);
      return pveMineHelper.getReadOccupiedTime() < pveMineHelper.occupiedMaxTime;
    });
    count(
      Red.pveMineRob,
      () => pveMineHelper.isEnableTime() && !pveMineHelper.isTodayEnterSaveTag() && pveMineHelper.getRobTimeLeft() > 0,
    );
    // Needs no open season, since income can still be collected after the settlement.
    count(Red.pveMineReward, () => pveMineHelper.getHangTime() >= REWARD_WAITS);
  }
}

const pointsOf = (lev: number): MinePointInfo[] =>
  Object.values(world.floors?.[lev] ?? {}).flatMap(({ points }) => points);

/**
 * If area 1 is full and area 2 has one free point, this gives 2. A full or unknown floor gives
 * area 1, so the selection always has a number.
 */
const firstFreeArea = (lev: number): number =>
  pveMineHelper
    .getMineAreaIdListByLev(lev)
    .find((area) => pveMineHelper.getMinePointInfoMap(lev, area)?.some(({ userId }) => !userId)) ?? 1;

// Has to stand below the class, which must exist before its conditions can be registered.
pveMineHelper.registerReminder();
// Income gathers without any message from the server, so the recount is set for the moment when
// six hours are full. Without a start this moment is long past, and `getHangTime` keeps the
// reminder off.
recountWhenDue('pvpMineData', () => [(record.hangStart ?? 0) + REWARD_WAITS], Red.pveMineReward);

for (const command of ['pveMine', 'build']) onJumpCommand(command, () => pveMineHelper.enter(false));

// After the settlement the countdown runs to the end of the season and no tries are listed. A
// missing season takes the same branch with 0 as its end, because both times default to 0.
modeStates[SCENE] = () => {
  const { settleTime = 0, endTime = 0 } = world.season ?? {};
  const open = () => pveMineHelper.enter(false);
  // Between two seasons there is still the income to collect.
  if (settleTime <= now()) return { until: endTime, timeKeys: OPENS_IN, open };
  return { until: settleTime, tries: { free: cfg.getRobTimeMax(), used: pveMineHelper.getTodayRobTime() }, open };
};

battleModes[SCENE] = {
  start({ pveMineInfo }: CurEmbattleParam, failed) {
    askOr(`${ROUTES}battleStart`, pveMineInfo ?? {}, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    // A reply without a result is settled as an empty settlement, so the battle can still finish.
    askOr<Settlement>(`${ROUTES}battleEnd`, { uuid, mapId }, ({ result }) => settled(result ?? {}), failed);
  },
  /** Whoever has beaten a guard sees the new floor. */
  back({ pveMineInfo }, _settlement, done) {
    // A beaten guard asks for a new choice of floor. After a battle for a point the map reopens on
    // the selection it had, unless there is none.
    const isGuard = pveMineInfo?.type === MineBattle.guard;
    if (isGuard || !pveMineHelper.getSelectFloor()) pveMineHelper.enter(isGuard, done);
    else openWanted(`${FOLDER}pveMine`, 'TopFullScreen', done);
  },
};
