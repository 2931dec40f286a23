import { sumBy } from 'es-toolkit';
import type {
  ColstarData,
  ColstarMap,
  ColstarPoint,
  ColstarTeam,
  UserColstarData,
} from '@/modes/pvp_cross/star_map/colstarRecords';
import { pvpColstarCfgMgr } from '@/modes/pvp_cross/star_map/pvpColstarCfgMgr';
import type { ColstarEvent } from '@/modes/pvp_cross/star_map/pvpColstarLogMgr';
import { HOUR } from './durations';
import { type DeepPartial, refuse } from './feature';
import { openDay } from './features/app/servers';
import { withoutOldest } from './logs';
import { merge } from './merge';
import { OTHERS } from './others';
import { DIAMOND, type Player } from './player';
import { dateInMonth, dayStart, refreshDay } from './refreshDay';

/*
 * The star-map war: its map, who holds and stands on what, and how that changes. Every player has a war of their own.
 */

declare module './player' {
  interface PlayerData {
    colstarData: ColstarData;
  }
  interface UserData {
    userColstarData: UserColstarData;
  }
}

export const NOT_ALLOWED = 29_101;
export const NO_WAY = 29_105;
export const FULL = 29_106;
/** The way to the war, in table `jump`. */
export const TO_WAR = 9108;

export const [ATTACK_TOKEN, MOVE_TOKEN] = [8970, 8971];
/** How many of each come back by themselves, and the seconds that one takes. */
export const TOKENS = { [ATTACK_TOKEN]: { cap: 10, seconds: 1_800 }, [MOVE_TOKEN]: { cap: 20, seconds: 900 } };
export const TEAMS = 3;

// ---- The map

type Point = readonly [x: number, y: number];

const PLACES = Object.entries(pvpColstarCfgMgr.getPointPosMap()).map(([id, place]) => [Number(id), place] as const);
export const CAMPS = [1001, 1002, 1003, 1004];
const WAYS = 3;

const apart = ([x, y]: Point, [x2, y2]: Point): number => Math.hypot(x - x2, y - y2);
const nearest = (place: Point, points: typeof PLACES): number[] =>
  [...points].sort(([, a], [, b]) => apart(a, place) - apart(b, place)).map(([id]) => id);

/** Each point is linked with its neighbours; homes are linked with no other home. */
const links = new Map<number, Set<number>>(PLACES.map(([id]) => [id, new Set()]));
for (const [id, place] of PLACES) {
  const others = PLACES.filter(([other]) => other !== id && !(CAMPS.includes(id) && CAMPS.includes(other)));
  for (const other of nearest(place, others).slice(0, WAYS)) {
    links.get(id)!.add(other);
    links.get(other)!.add(id);
  }
}

export const POINTS = PLACES.map(([id, place]) => ({
  id,
  place,
  links: [...links.get(id)!].sort((a, b) => a - b),
  limit: CAMPS.includes(id) ? 60 : 6,
}));

export const pointBy = (id: number) => POINTS.find((point) => point.id === id) ?? refuse(NOT_ALLOWED);

/** A way between two points, which bends a little to its left: its start, two points that bend it, its end. */
export function wayBetween(from: number, to: number): number[] {
  const [[x, y], [x2, y2]] = [pointBy(from).place, pointBy(to).place];
  const [bendX, bendY] = [(y - y2) * 0.15, (x2 - x) * 0.15];
  const at = (part: number) => [x + (x2 - x) * part + bendX, y + (y2 - y) * part + bendY];
  return [x, y, ...at(1 / 3), ...at(2 / 3), x2, y2].map((value) => Math.round(value * 10) / 10);
}

/** What turns up on points, by its row: the first is a shop, the others go to who takes the point. */
export const [FIND_SHOP, FINDS] = [1, [2, 3, 4]];
export const findReward = (find: number) => (FINDS.includes(find) ? [{ id: DIAMOND, num: 30 * (find - 1) }] : []);

/** What a point brings its camp in an hour. */
export const hourlyScore = (point: number): number => (point < 2_000 ? 0 : 20 + 10 * (point % 4));

// ---- The war at its beginning

const userTeams = (points: readonly number[], combat: number): Record<number, ColstarTeam> =>
  Object.fromEntries(
    points.map((strongPointId, i) => [
      i,
      { strongPointId, dispatchRule: 1, combat: Math.round(combat * (1 - 0.15 * i)) },
    ]),
  );

/** Servers that fight side by side; players come from the first two. The sixth stands where the own one would. */
function serversOf(own: number): Record<number, number[]> {
  if (own === 2) return { 1001: [2, 6], 1002: [1, 3], 1003: [4], 1004: [5] };
  const others = (...ids: number[]): number[] => ids.map((id) => (id === own ? 6 : id));
  return { 1001: [...new Set([own, 1])], 1002: others(2, 3), 1003: others(4), 1004: others(5) };
}

/** Of the players of a server, who rise ever more slowly. */
export const meanLevelOf = (gameId: number): number => Math.round(10 * openDay(String(gameId)) ** 0.42);

export function freshWar(own: number): ColstarData {
  const servers = serversOf(own);
  const campOf = (gameId: number | undefined): number => (servers[1001].includes(gameId ?? 0) ? 1001 : 1002);
  const held = new Map(CAMPS.map((camp) => [camp, [camp, ...nearest(pointBy(camp).place, PLACES).slice(1, 5)]]));
  const strongPointMap: Record<number, ColstarPoint> = Object.fromEntries(POINTS.map(({ id }) => [id, {}]));
  for (const [campId, points] of held) for (const id of points) strongPointMap[id] = { campId };
  const free = POINTS.flatMap(({ id }) => (strongPointMap[id].campId ? [] : id));
  for (const [i, find] of [FIND_SHOP, ...FINDS].entries()) strongPointMap[free[i * 4]] = { randomRewardId: find };
  const users = OTHERS.map(({ userId, gameId, combat }, i) => {
    const points = held.get(campOf(gameId))!;
    const teams = userTeams([points[0], points[1 + (i % 4)], points[1 + ((i + 1) % 4)]], combat ?? 0);
    return [userId, { teamMap: teams, rewardFlag: 1, dispatchRule: 1 }] as const;
  });
  // No more than their points can have brought since the month began.
  const hours = (Date.now() - dayStart(refreshDay() - dateInMonth() + 1)) / HOUR;
  const scores = CAMPS.map((camp, i) => {
    const most = Math.floor(hours) * sumBy(held.get(camp)!, hourlyScore);
    return [camp, { score: Math.min(most, [8_400, 9_100, 3_200, 2_700][i]), createTime: Date.now() - i * 60_000 }];
  });
  const levels = (gameIds: number[]) => Object.fromEntries(gameIds.map((id) => [id, meanLevelOf(id)]));
  return {
    mapDataMap: {
      matchDataMap: Object.fromEntries(
        Object.entries(servers).map(([camp, gameIds]) => [camp, { gameIds, meanLevelMap: levels(gameIds) }]),
      ),
      userGameDataMap: Object.fromEntries(users),
      unionCampIdArrList: [],
      campScoreMap: Object.fromEntries(scores),
      strongPointMap,
      eventRecoedMap: {},
    },
    lotteryRewardMap: {},
  };
}

// ---- How it changes

export const warOf = (player: Player): ColstarMap => player.data.colstarData.mapDataMap ?? {};

export function changeWar(
  player: Player,
  mapDataMap: DeepPartial<ColstarMap>,
  more: DeepPartial<ColstarData> = {},
): void {
  const delta = { mapDataMap, ...more };
  player.push('on_colstar_change', merge(player.data.colstarData, delta));
}

export const changeOwnWar = (player: Player, userColstarData: DeepPartial<UserColstarData>): void =>
  player.changeUser({ userColstarData });

export function ownCamp(player: Player): number {
  const gameId = Number(player.gameId);
  const camp = Object.entries(warOf(player).matchDataMap ?? {}).find(([, { gameIds }]) => gameIds.includes(gameId));
  return camp ? Number(camp[0]) : refuse(NOT_ALLOWED);
}

export const holderOf = (player: Player, point: number): number | undefined =>
  warOf(player).strongPointMap?.[point]?.campId;

export const isFriendly = (player: Player, a: number | undefined, b: number | undefined): boolean =>
  a !== undefined &&
  b !== undefined &&
  (a === b || (warOf(player).unionCampIdArrList ?? []).some((camps) => camps.includes(a) && camps.includes(b)));

/** Who stands on a point, with which team. */
export const teamsOn = (player: Player, point: number): { userId: number; index: number }[] =>
  Object.entries(warOf(player).userGameDataMap ?? {}).flatMap(([userId, { teamMap = {} }]) =>
    Object.entries(teamMap).flatMap(([index, { strongPointId }]) =>
      strongPointId === point ? { userId: Number(userId), index: Number(index) } : [],
    ),
  );

export const teamOf = (player: Player, userId: number, index: number): ColstarTeam =>
  warOf(player).userGameDataMap?.[userId]?.teamMap?.[index] ?? refuse(NOT_ALLOWED);

export const placeTeam = (player: Player, userId: number, index: number, strongPointId: number): void =>
  changeWar(player, { userGameDataMap: { [userId]: { teamMap: { [index]: { strongPointId } } } } });

/** Refuses a way that doesn't lead over points of the camp and its allies, or to one that is full. */
export function checkMove(player: Player, camp: number, from: number, to: number): void {
  const reached = new Set([from]);
  for (const point of reached) {
    for (const next of pointBy(point).links) if (isFriendly(player, holderOf(player, next), camp)) reached.add(next);
  }
  if (from === to || !reached.has(to)) refuse(NO_WAY);
  if (teamsOn(player, to).length >= pointBy(to).limit) refuse(FULL);
}

/** Refuses what isn't next to the team, or held by friends. */
export function checkAttack(player: Player, camp: number, from: number, to: number): void {
  if (!pointBy(from).links.includes(to) || isFriendly(player, holderOf(player, to), camp)) refuse(NOT_ALLOWED);
}

/** Features that follow from what players do in the war. */
export const witnesses: ((player: Player, event: ColstarEvent) => void)[] = [];

const events = new WeakMap<Player, number>();

/** What the chronicle tells of: moves, troops sent out, points that were taken, fights that were won or held. */
export enum WarEvent {
  moved = 3,
  sent = 4,
  taken = 11,
  won = 14,
  held = 15,
}

/** Writes into the war's chronicle, and into the player's own if it is about the player. */
export function record(player: Player, cmdNum: WarEvent, data: ColstarEvent['data']): void {
  const nth = (events.get(player) ?? 0) + 1;
  events.set(player, nth);
  const event: ColstarEvent = { cmdNum, data: { createTime: Date.now(), ...data } };
  const into = (log?: object) => ({ eventRecoedMap: { ...withoutOldest(log), [nth]: event } });
  changeWar(player, into(warOf(player).eventRecoedMap));
  if ([data.userId, data.otherUserId].includes(player.userId)) {
    changeOwnWar(player, into(player.data.userData.userColstarData.eventRecoedMap));
  }
  for (const see of witnesses) see(player, event);
}
