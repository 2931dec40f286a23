/*
 * Holds the client's state of the star-map war and answers what camps, points and teams may do
 * with it. Login data and later server changes both enter through `mergeData`, which updates
 * `colstarData` and then `pointUserMap`, an index of who stands where that is derived from it.
 * After a change, events name the affected points so that screens can ask again through the
 * getters. The rules for attacking and moving, the token refill and the reward check all read this
 * shared state, so it has to be merged before they are asked.
 */
import { isEmptyObject, sumBy, union } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Confirm } from '@/ui/overlays/Confirm';
import type { ColstarData, ColstarMap, ColstarTeam, UserColstarData } from './colstarRecords';
import { isFightTime } from './colstarTimes';
import { pvpColstarCfgMgr as cfg, type StarPath } from './pvpColstarCfgMgr';
import { isCleared, pvpColstarLogMgr } from './pvpColstarLogMgr';
import { pvpColstarNet } from './pvpColstarNet';
import { hasUnits } from './warTeams';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.pvpColstarlotteryUpdate]: [won: NonNullable<ColstarData['lotteryRewardMap']>];
    [Event.pvpColstarPointUpdate]: [changed: readonly number[]];
  }
}

export const STAR_MAP = 'mainScene/prefabs/pvpColstar/pvpColstar';

const SECOND = 1000;
/**
 * One shared object that `checkAtkAndTips` returns for several refusals, so callers must not
 * modify it.
 */
const NO_TEAM = { enableAtk: false, tips: 'colstar_error_tips1' };

/** A way on which a team of the player's can attack. */
export interface AttackPath {
  /**
   * Start and target joined, such as `2001_2017`; the reverse way has a different id.
   */
  pathId: string;
  path: StarPath;
}

/**
 * Team index to the id of the point it stands on.
 */
type TeamPoints = Readonly<Record<string, number>>;

const shopVisit = onceADay('pvpColstar_shop');
const randShopVisit = onceADay('pvpColstar_randomShop');

/**
 * Falls back to a fresh empty object before any data has come, so it is for reading; a write to
 * that fallback would be lost.
 */
const mapOf = (): ColstarMap => pvpColstarData.getColstarData().mapDataMap ?? {};
const userOf = (userId: number | string) => mapOf().userGameDataMap?.[userId];
const selfId = (): number => Invoke.userData.getUserInfo().userId ?? 0;

/** Where a user's teams stand; those that aren't on the map are left out. */
function pointsOf(userId: string): TeamPoints {
  // A missing `strongPointId` and a 0 both count as off the map. Teams `{1: 2001, 2: 0}` give `{1:
  // 2001}`.
  const teams = Object.entries(userOf(userId)?.teamMap ?? {}).filter(([, team]) => team.strongPointId);
  return Object.fromEntries(teams.map(([index, team]) => [index, team.strongPointId]));
}

/** The star-map war, in which servers fight in camps over the points of a map for some days of each month. */
@ofPlayer
export class pvpColstarData {
  private static colstarData: ColstarData = {};
  /** Who stands where: by point, "user_team" with the user. */
  private static pointUserMap: Record<number, Record<string, number>> = {};

  // ---- What the server tells

  static mergeData(told: ColstarData, isFull: boolean): void {
    const map = told.mapDataMap;
    const isReset = !isFull && isCleared(map);
    // Has to run before `takeData`: when the whole user map is cleared, the change names nobody,
    // and the users concerned can be found only in the old state.
    const users = isFull ? [] : usersWithTeams(map);
    // `pointsOf` builds new objects, so these old positions survive the merge. Taken later, they
    // would equal the new ones and a team that moved would stay listed on the point it left.
    const before = new Map(users.map((userId) => [userId, pointsOf(userId)]));
    // Both are remembered to be compared with their values after the merge, as a change of camp or
    // shop is not told as such.
    const [camp, shop] = [pvpColstarData.getSelfMatchCampId(), pvpColstarData.getRandShopPointId()];
    takeData(pvpColstarData.colstarData, told, !isFull);
    pvpColstarLogMgr.classifyLog(told, isFull);
    if (isFull) {
      // Full data replaces everything, so the index is built anew, with no old positions to
      // remove. No point events go out here; the `login_succ` listener at the end announces all
      // points.
      pvpColstarData.pointUserMap = {};
      for (const userId of Object.keys(mapOf().userGameDataMap ?? {}))
        pvpColstarData.place(userId, {}, pointsOf(userId));
      pvpColstarData.checkFlushToken();
      return;
    }
    // Listeners called from here already see the merged `colstarData`, but `pointUserMap` still
    // shows the old positions until `followChange` or `endSeason` has run.
    if (told.lotteryRewardMap) Invoke.Event.emit(Event.pvpColstarlotteryUpdate, told.lotteryRewardMap);
    if (shop !== pvpColstarData.getRandShopPointId()) {
      Invoke.Event.emit(Event.pvpColstarShopUpdate);
      ReminderProxy.changeValue(Red.pvpColstarRandShop);
    }
    // A season begins for the player with a camp, and ends without one.
    if (camp !== pvpColstarData.getSelfMatchCampId()) for (const red of WAR_REDS) ReminderProxy.changeValue(red);
    // A cleared map concerns every point, so following single teams is skipped and the whole index
    // is dropped.
    if (isReset) pvpColstarData.endSeason();
    else pvpColstarData.followChange(map, before);
  }

  private static followChange(map: ColstarMap | undefined, before: ReadonlyMap<string, TeamPoints>): void {
    // A set, because a point may be named by the change itself and again by several teams that
    // come or go.
    const changed = new Set(Object.keys(map?.strongPointMap ?? {}).map(Number));
    for (const [userId, points] of before) {
      // With teams named, just those are compared. A deleted user or an emptied team map names
      // none, and passing undefined makes `place` go through all old and new teams instead.
      const named = Object.keys(map?.userGameDataMap?.[userId]?.teamMap ?? {});
      const moved = pvpColstarData.place(userId, points, pointsOf(userId), named.length > 0 ? named : undefined);
      for (const point of moved) changed.add(point);
    }
    // New alliances turn foes into friends or back without any point changing hands, so every
    // point known to the map has to be shown again.
    if (map?.unionCampIdArrList) for (const id of Object.keys(mapOf().strongPointMap ?? {})) changed.add(Number(id));
    if (changed.size > 0) Invoke.Event.emit(Event.pvpColstarPointUpdate, [...changed]);
    pvpColstarData.checkReward({ mapDataMap: map });
  }

  /** Notes where a user's teams stand now, and gives the points that this concerns. */
  private static place(userId: string, from: TeamPoints, to: TeamPoints, teams?: readonly string[]): number[] {
    const standing = pvpColstarData.pointUserMap;
    // When team 1 of user 7 goes from 1001 to 2001, key `7_1` is deleted under 1001 and set under
    // 2001, and both points are returned. A team that stayed returns its point twice, so that
    // other changes to it are shown too; the caller's set removes the repeat.
    return (teams ?? union(Object.keys(from), Object.keys(to))).flatMap((index) => {
      const [old, now, key] = [from[index], to[index], `${userId}_${index}`];
      // The point is compared first, so that an unmoved team keeps its entry.
      if (old && old !== now) delete standing[old]?.[key];
      if (now) {
        standing[now] ??= {};
        standing[now][key] = Number(userId);
      }
      return [old, now].filter((point) => point !== undefined);
    });
  }

  /** After a lost connection screens are open still that have heard nothing of what went on meanwhile. */
  static announceAll(): void {
    // Without a camp the season may have ended while the connection was down, so this goes the
    // same way as a reset.
    if (pvpColstarData.getSelfMatchCampId()) Invoke.Event.emit(Event.pvpColstarPointUpdate, cfg.getAllPointIds());
    else pvpColstarData.endSeason();
  }

  private static endSeason(): void {
    // Emptied before the events, so that screens which redraw on them count no teams on any point.
    pvpColstarData.pointUserMap = {};
    Invoke.Event.emit(Event.pvpColstarPointUpdate, cfg.getAllPointIds());
    Invoke.Event.emit(Event.pvpColstarClearData);
    // The notice, whose button leads to the home screen, concerns just players who have the map
    // open.
    if (!Invoke.Loader.isOpenPrefab(STAR_MAP)) return;
    const cbClickR = (): void => void Invoke.Event.emit(Event.switch_main, 'home');
    Confirm.show({ strTip: '5_colstar_79', bOneBtn: true, isModal: true, cbClickR });
  }

  /**
   * Gives the live object, not a copy: later changes show through it, and writing to it would
   * bypass the index and the events.
   */
  static getColstarData = (): ColstarData => pvpColstarData.colstarData;

  static getUserColstarData = (): UserColstarData => Invoke.userData.getUserInfo().userColstarData ?? {};

  // ---- When

  static isOpen = (): boolean => cfg.isUnlock() && Boolean(pvpColstarData.getSelfMatchCampId());

  static isAcitivyTime = (): boolean => pvpColstarData.isOpen() && isFightTime();

  // ---- Camps

  /** The camp of the player's server; nothing while it has none. */
  static getSelfMatchCampId(): number | undefined {
    const gameId = Invoke.userData.getGameId();
    // Camps are keyed by id with their servers listed inside, so the key of the entry that
    // contains this server is the answer. `Object.entries` gives it as text, hence the `Number`.
    const camp = Object.entries(mapOf().matchDataMap ?? {}).find(([, { gameIds }]) => gameIds.includes(gameId));
    return camp && Number(camp[0]);
  }

  static isUnionCamp = (a: number, b: number): boolean =>
    (mapOf().unionCampIdArrList ?? []).some((camps) => camps.includes(a) && camps.includes(b));

  /** Whether a camp is the player's own or fights beside it. */
  static isFriendly(campId: number | undefined): boolean {
    const own = pvpColstarData.getSelfMatchCampId();
    // False when either camp is missing. A point that nobody holds is therefore not friendly: it
    // can be attacked but not passed through when moving.
    return Boolean(own && campId && (own === campId || pvpColstarData.isUnionCamp(own, campId)));
  }

  static getScoreByCampId = (campId: number | undefined): number =>
    (campId && mapOf().campScoreMap?.[campId]?.score) || 0;

  /** The best first; of equal ones the one that got there first. */
  static getCampRankList(): { campId: number; score: number; createTime: number }[] {
    const scores = mapOf().campScoreMap ?? {};
    const camps = Invoke.Config.getRowInfos('colstarCamp').map(({ id }) => {
      return { campId: id, score: scores[id]?.score ?? 0, createTime: scores[id]?.createTime ?? 0 };
    });
    // With 500 points each, a camp that has `createTime` 10 comes before one with 20. Camps
    // without a record count as 0 and 0, so they lead those that are at 0 points with a later
    // time.
    return camps.sort((a, b) => b.score - a.score || a.createTime - b.createTime);
  }

  private static pointsOfCamp = (campId: number): number[] =>
    cfg.getAllPointIds().filter((id) => pvpColstarData.getPointCampId(id) === campId);

  static getCampPointCount = (campId: number): number => pvpColstarData.pointsOfCamp(campId).length;

  /** In an hour. */
  static getCampScoreSpeed = (campId: number): number =>
    sumBy(
      pvpColstarData.pointsOfCamp(campId),
      (id) => Invoke.Config.getRowAttr('colstarMap', 'strongpoint_id', id, 'score') ?? 0,
    );

  static getGameIdsByCampId = (campId: number): readonly number[] => mapOf().matchDataMap?.[campId]?.gameIds ?? [];

  static getMeanLevel(gameId: number): number {
    const camps = Object.values(mapOf().matchDataMap ?? {});
    return camps.find(({ gameIds }) => gameIds.includes(gameId))?.meanLevelMap?.[gameId] ?? 0;
  }

  // ---- Points

  static getPointCampId = (pointId: number): number | undefined =>
    mapOf().strongPointMap?.[pointId]?.campId || undefined;

  /** 0 for a point that nobody holds. */
  static getOccupyForce = (pointId: number): number => cfg.getCampForce(pvpColstarData.getPointCampId(pointId));

  /**
   * Reads the derived index, keyed `user_team`, so one user with two teams on a point counts as
   * two in `getPointTeamCount`.
   */
  static getPointTeamMap = (pointId: number): Readonly<Record<string, number>> =>
    pvpColstarData.pointUserMap[pointId] ?? {};

  static getPointTeamCount = (pointId: number): number => Object.keys(pvpColstarData.getPointTeamMap(pointId)).length;

  /** In their order. */
  static getPointSelfTeamIndexs = (pointId: number): number[] =>
    Object.entries(pvpColstarData.getSelfTeamMap()).flatMap(([index, team]) =>
      team.strongPointId === pointId ? Number(index) : [],
    );

  /** What has turned up on a point, of table `colstarRandomreward`. */
  static getPointRandomReward = (pointId: number): number => mapOf().strongPointMap?.[pointId]?.randomRewardId ?? 0;

  static getRandShopPointId(): number | undefined {
    const isShop = (id: number): boolean => {
      const reward = pvpColstarData.getPointRandomReward(id);
      return reward > 0 && cfg.isShopByRandomrewardId(reward);
    };
    // The first match in table order; undefined means that no shop is on the map.
    return cfg.getAllPointIds().find(isShop);
  }

  // ---- Teams

  static getTeamCount = (): number => cfg.getTeamTotal();

  /**
   * Includes teams that are off the map, unlike `getSelfTeamPointList` and
   * `getSelfTeamInfoByIndex`.
   */
  static getSelfTeamMap = (): Readonly<Record<string, ColstarTeam>> => userOf(selfId())?.teamMap ?? {};

  static getSelfTeamInfoByIndex = (index: number): ColstarTeam | undefined =>
    pvpColstarData.getUserTeamInfoByIndex(selfId(), index);

  static getSelfTeamPointList = (): { pointId: number }[] =>
    Object.values(pointsOf(String(selfId()))).map((pointId) => ({ pointId }));

  static getUserTeamInfoByIndex(userId: number, index: number): ColstarTeam | undefined {
    const team = userOf(userId)?.teamMap?.[index];
    return team?.strongPointId ? team : undefined;
  }

  static getDispatchRuleByUserId = (userId: number): number => userOf(userId)?.dispatchRule ?? 0;
  static getSelfDispatchRule = (): number => pvpColstarData.getDispatchRuleByUserId(selfId());

  static getCombatByUserId = (userId: number, index: number): number => userOf(userId)?.teamMap?.[index]?.combat ?? 0;

  // ---- What teams can do

  /** Why a team can't attack a point, as a text key. A point that nobody stands on is taken without a fight. */
  static checkAtkAndTips(pointId: number, index: number): { enableAtk: boolean; isNullPoint?: boolean; tips: string } {
    const team = pvpColstarData.getSelfTeamInfoByIndex(index);
    if (!team) return NO_TEAM;
    if (cfg.isCamp(team.strongPointId) && !cfg.isConnected(team.strongPointId, pointId)) return NO_TEAM;
    const [own, holder] = [pvpColstarData.getSelfMatchCampId(), pvpColstarData.getPointCampId(pointId)];
    // Has to come before the next check, because `isFriendly` is true for the player's own camp as
    // well and would give the text meant for allies.
    if (holder && holder === own) return { enableAtk: false, tips: 'colstar_error_tips2' };
    if (pvpColstarData.isFriendly(holder)) return { enableAtk: false, tips: 'colstar_error_tips3' };
    if (pvpColstarData.getPointTeamCount(pointId) > 0) return { enableAtk: true, tips: '' };
    // Not a fight, so `enableAtk` stays false; `isNullPoint` tells the caller that the point can
    // be taken instead.
    return { enableAtk: false, isNullPoint: true, tips: 'colstar_error_tips4' };
  }

  /** Along a way from where it stands, to a point of others or of nobody. */
  static isSelfTeamEnableAtkPoint(index: number, pointId: number): boolean {
    // Needs a team that is on the map, has units and is within fighting hours. Whether anybody
    // stands on the point plays no part here; `attack` decides that afterwards.
    const from = pvpColstarData.getSelfTeamInfoByIndex(index)?.strongPointId;
    if (!from || !hasUnits(index) || !pvpColstarData.isAcitivyTime()) return false;
    return cfg.isConnected(from, pointId) && !pvpColstarData.isFriendly(pvpColstarData.getPointCampId(pointId));
  }

  /** Over points of the camp and its allies, to one that has room. */
  static isEnableTeamMovePoint(index: number, pointId: number): boolean {
    const from = pvpColstarData.getSelfTeamInfoByIndex(index)?.strongPointId;
    if (!from || from === pointId || !hasUnits(index) || !pvpColstarData.isAcitivyTime()) return false;
    // A limit of 3 refuses the fourth team. A point missing from the table has a limit of 0 and
    // refuses every team.
    if (pvpColstarData.getPointTeamCount(pointId) >= cfg.getPointPlayerLimit(pointId)) return false;
    // A search that spreads from the team's point: a `Set` also visits what is added while it is
    // looped over, and ignores repeats, so circular ways come to an end. If 2001 leads to 2017 and
    // that to 2018, both friendly, a team on 2001 reaches 2018; were 2017 hostile, it would need
    // another way round.
    const reached = new Set([from]);
    for (const point of reached) {
      for (const { id } of cfg.getPointConnect(point)) {
        if (pvpColstarData.isFriendly(pvpColstarData.getPointCampId(id))) reached.add(id);
      }
    }
    return reached.has(pointId);
  }

  /** By their ids. */
  static getSelfAtkPaths(): Record<string, AttackPath> {
    const paths: Record<string, AttackPath> = {};
    for (const [index, from] of Object.entries(pointsOf(String(selfId())))) {
      if (!hasUnits(Number(index))) continue;
      for (const { id: to } of cfg.getPointConnect(from)) {
        const path = pvpColstarData.isFriendly(pvpColstarData.getPointCampId(to)) ? null : cfg.getPath(from, to);
        // Keyed by way, so two teams on the same point share one entry. Points whose way has no
        // path in the table are left out.
        if (path) paths[`${from}_${to}`] = { pathId: `${from}_${to}`, path };
      }
    }
    return paths;
  }

  // ---- Tokens

  private static isFlushing = false;

  /** In milliseconds until the next one comes. */
  static getAtkTokenLeaveTime = (): number =>
    leaveTime(pvpColstarData.getUserColstarData().atkTokenTime, cfg.getAtkTokenTime());
  static getMoveTokenLeaveTime = (): number =>
    leaveTime(pvpColstarData.getUserColstarData().moveTokenTime, cfg.getMoveTokenTime());

  /** Has the server credit tokens whose time has come. */
  static checkFlushToken(): void {
    // A full stock is never due, however long ago the last token came. As `leaveTime` doesn't go
    // below 0, due means exactly 0.
    const isDue = (owned: number, cap: number, left: number): boolean => owned < cap && left <= 0;
    const { getPropertyCount } = Invoke.Bag;
    const isAtkDue = (): boolean =>
      isDue(getPropertyCount(cfg.getAtkTokenId()), cfg.getAtkTokenLimit(), pvpColstarData.getAtkTokenLeaveTime());
    const isMoveDue = (): boolean =>
      isDue(getPropertyCount(cfg.getMoveTokenId()), cfg.getMoveTokenLimit(), pvpColstarData.getMoveTokenLeaveTime());
    // The flag keeps a second request from being sent while one is under way.
    if (pvpColstarData.isFlushing || !pvpColstarData.isOpen() || !(isAtkDue() || isMoveDue())) return;
    pvpColstarData.isFlushing = true;
    // Given as both callbacks, since a flag left set would block every later refill.
    const done = (): void => {
      pvpColstarData.isFlushing = false;
    };
    pvpColstarNet.flushToken(done, done);
  }

  /** Puts a player's teams onto the home point when the map is entered first. */
  static checkFirstEnter(done: () => void): void {
    // `done` runs exactly once per branch: at once if there is nothing to place, otherwise as
    // either callback of the request, so entering doesn't hang on its success.
    if (pvpColstarData.getSelfTeamPointList().length > 0 || !pvpColstarData.isOpen()) done();
    else pvpColstarNet.addHomeBase(done, done);
  }

  // ---- Rewards and visits

  /** Of the points that the camp holds: some that the player hasn't taken. */
  static isEnableGetRewards(): boolean {
    // Reward keys start with a number that is compared with the player's flag: at a flag of 12, a
    // key of 11 is taken and one of 12 is still open. Without a flag everything from 0 up counts.
    const [own, flag] = [pvpColstarData.getSelfMatchCampId() ?? 0, userOf(selfId())?.rewardFlag ?? 0];
    return Object.values(mapOf().strongPointMap ?? {}).some(
      ({ campId, rewardDataMap }) =>
        campId && Object.keys(rewardDataMap?.[own] ?? {}).some((key) => Number.parseInt(key, 10) >= flag),
    );
  }

  /** Has the rewards counted anew when a change concerns them. */
  static checkReward({ mapDataMap }: ColstarData): boolean {
    const own = pvpColstarData.getSelfMatchCampId() ?? 0;
    // Compared with undefined, so that a flag told as 0 counts as a change too.
    const isTaken = mapDataMap?.userGameDataMap?.[selfId()]?.rewardFlag !== undefined;
    const points = Object.entries(mapDataMap?.strongPointMap ?? {});
    // Who holds a point is told only when it changes.
    const isHeld = (id: string): boolean => pvpColstarData.getPointCampId(Number(id)) !== undefined;
    const isChanged = isTaken || points.some(([id, { rewardDataMap }]) => isHeld(id) && rewardDataMap?.[own]);
    if (isChanged) ReminderProxy.changeValue(Red.pvpColstarReward);
    return isChanged;
  }

  static isTodayOpenShopTag = (): boolean => shopVisit.isDone;

  static setTodayOpenShopTag(): void {
    // Marked first, so that anything which asks `isTodayOpenShopTag` because of the reminder finds
    // the visit done.
    shopVisit.done();
    ReminderProxy.changeValue(Red.pvpColstarShop);
  }

  static isTodayOpenRandShopTag = (): boolean => randShopVisit.isDone;

  static setTodayOpenRandShopTag(): void {
    randShopVisit.done();
    ReminderProxy.changeValue(Red.pvpColstarRandShop);
  }
}

/**
 * Reminders that depend on taking part in the war; `mergeData` refreshes them together when the
 * player's camp changes.
 */
const WAR_REDS = [
  Red.pvpColstarReward,
  Red.pvpColstarRandShop,
  Red.pvpColstarShop,
  Red.pvpColstarHelp,
  Red.pvpColstarTask,
  Red.pvpColstarTaskBig,
  Red.pvpColstarTurnTable,
];

/** Users of whom a change says where their teams are; those who are deleted, one by one or all, have none any more. */
function usersWithTeams(map: ColstarMap | undefined): string[] {
  // A user counts if the entry isn't an object, is empty or carries a `teamMap`. One that brings,
  // say, just a new `rewardFlag` is skipped, as no team has moved.
  const told = map?.userGameDataMap ?? {};
  if (isCleared(map?.userGameDataMap)) return Object.keys(mapOf().userGameDataMap ?? {});
  return Object.entries(told).flatMap(([userId, user]) =>
    typeof user !== 'object' || user.teamMap || isEmptyObject(user) ? userId : [],
  );
}

/**
 * `since` is in milliseconds, `seconds` is not. From 1,000,000 with 600 seconds, at server time
 * 1,300,000, there remain 300,000.
 */
const leaveTime = (since: number | undefined, seconds: number): number =>
  Math.max(0, (since ?? 0) + seconds * SECOND - Invoke.userData.getServerTime());

// The flag tells full login data, which replaces the state, from a change that is merged into it.
onLoginData('colstarData', (data) => pvpColstarData.mergeData(data, true));
connectorHelper.on('on_colstar_change', (delta: ColstarData) => pvpColstarData.mergeData(delta, false));

// The player's own log is sorted before the points are announced, so screens that redraw find it
// up to date.
EventManager.Event.on(Event.login_succ, () => {
  pvpColstarLogMgr.classifyMyLog(pvpColstarData.getUserColstarData().eventRecoedMap, true);
  pvpColstarData.announceAll();
});
// User data changes for many reasons, so the log is touched just when the change carries entries
// for it.
EventManager.Event.on(Event.change_userData, ({ userColstarData }) => {
  if (userColstarData?.eventRecoedMap) pvpColstarLogMgr.classifyMyLog(userColstarData.eventRecoedMap, false);
});
