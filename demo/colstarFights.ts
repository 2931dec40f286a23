import { sample } from 'es-toolkit';
import { withoutTaken } from '@/formation/withoutTaken';
import type { WarTeam } from '@/guild/war/guildWarHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { fight, type Team } from './battle/fight';
import { teamPower } from './battle/power';
import { hasAnybody, opposite, otherTeam, teamsOf } from './battle/teams';
import {
  CAMPS,
  changeOwnWar,
  changeWar,
  FINDS,
  findReward,
  holderOf,
  isFriendly,
  NOT_ALLOWED,
  ownCamp,
  POINTS,
  placeTeam,
  pointBy,
  record,
  teamOf,
  teamsOn,
  WarEvent,
  warOf,
} from './colstar';
import { catchingUp } from './colstarComeback';
import { refuse } from './feature';
import { DELETED } from './merge';
import { OTHERS } from './others';
import { personBy } from './people';
import { DIAMOND, type ItemAmount, type Player } from './player';

/*
 * Who fights on the star map, and what comes of it; the others play by the same rules.
 */

export const SCENE = 30;
const MAIN = 1;

/** What winners get, for the shop of the war. */
export const MEDAL = 8974;

/** A team of somebody's. */
export interface Fielded {
  userId: number;
  index: number;
}

export const nameOf = (player: Player, userId: number): string =>
  userId === player.userId ? player.data.userData.nickname : (personBy(player, userId)?.nickname ?? '');

function campOf(player: Player, userId: number): number {
  if (userId === player.userId) return ownCamp(player);
  const { gameId = 0 } = personBy(player, userId) ?? {};
  const camp = Object.entries(warOf(player).matchDataMap ?? {}).find(([, { gameIds }]) => gameIds.includes(gameId));
  return camp ? Number(camp[0]) : refuse(NOT_ALLOWED);
}

// ---- Teams

/** As the player has saved them. As long as the first is empty, the main line's fights, without what the others have. */
export function ownQueues({ data }: Player): (SavedQueue | null)[] {
  const saved = data.userData.commonCountData?.atkAndDefMap ?? {};
  const [first = null, ...others] = saved[`${SCENE}-1`] ?? [];
  const [main] = saved[`${MAIN}-1`] ?? [];
  if (hasAnybody(first) || !main) return [first, ...others];
  const kindOf = (key: string | null) => data.bagData.heroMap[key ?? '']?.id;
  // Those on trial stay with the main line.
  const kept = [undefined, ...others.flatMap((queue) => queue?.heroIdAliasList.map(kindOf) ?? [])];
  const heroIdAliasList = main.heroIdAliasList.map((key) => (kept.includes(kindOf(key)) ? null : key));
  return [withoutTaken({ ...main, heroIdAliasList }, others.filter(hasAnybody)), ...others];
}

function ownTeam(player: Player, index: number): Team | undefined {
  const queues = ownQueues(player);
  if (!hasAnybody(queues[index])) return undefined;
  const team = teamsOf(player, queues.filter(hasAnybody), SCENE)[queues.slice(0, index).filter(hasAnybody).length];
  return team.heroes.length > 0 ? team : undefined;
}

/** Nothing for a team without units. Against another team it has what comes back to camps that are behind. */
export function teamFor(player: Player, who: Fielded, against?: Fielded): Team | undefined {
  const { userId, index } = who;
  const team = userId === player.userId ? ownTeam(player, index) : othersTeam(player, who);
  if (!team || !against) return team;
  return catchingUp(player, team, campOf(player, userId), campOf(player, against.userId));
}

function othersTeam(player: Player, { userId, index }: Fielded): Team {
  const { combat = 0 } = teamOf(player, userId, index);
  return otherTeam({ ...personBy(player, userId)!, combat }, index);
}

/** What others are told of a player's teams. */
export function warTeamsOf(player: Player, userId: number): WarTeam[] {
  const { teamMap = {} } = warOf(player).userGameDataMap?.[userId] ?? {};
  return Object.entries(teamMap).map(([index, { combat }]) => {
    const team = teamFor(player, { userId, index: Number(index) });
    const own = userId === player.userId;
    const units = (team?.heroes ?? []).map(({ data }) => data);
    return {
      heroDataArr: units.map(({ heroId, star, level, syncLevel }) => ({ heroId, star, level: syncLevel || level })),
      combat: own ? (team ? teamPower(player, team) : 0) : combat,
    };
  });
}

// ---- Fights

/** Takes a point on which nobody of another camp stands any more; what has turned up there goes to the player. */
export function capture(player: Player, { userId, index }: Fielded, strongPointId: number): readonly ItemAmount[] {
  const campId = campOf(player, userId);
  const find = warOf(player).strongPointMap?.[strongPointId]?.randomRewardId ?? 0;
  const isTaken = FINDS.includes(find);
  changeWar(player, { strongPointMap: { [strongPointId]: { campId, ...(isTaken && { randomRewardId: DELETED }) } } });
  placeTeam(player, userId, index, strongPointId);
  record(player, WarEvent.taken, { userId, nickname: nameOf(player, userId), campId, strongPointId, index });
  return isTaken && userId === player.userId ? player.gain(findReward(find)) : [];
}

/** Notes how an attack has ended. Defenders who are beaten go home, and the last one leaves the point to the winner. */
export function endAttack(player: Player, who: Fielded, strongPointId: number, bWin: boolean): readonly ItemAmount[] {
  const camp = campOf(player, who.userId);
  // Mates may have taken the point during the fight.
  const enemy = teamsOn(player, strongPointId).find(({ userId }) => !isFriendly(player, campOf(player, userId), camp));
  const srcCampId = holderOf(player, strongPointId);
  if (enemy) {
    record(player, bWin ? WarEvent.won : WarEvent.held, {
      userId: who.userId,
      nickname: nameOf(player, who.userId),
      index: who.index,
      campId: camp,
      otherUserId: enemy.userId,
      otherNickname: nameOf(player, enemy.userId),
      otherIndex: enemy.index,
      srcCampId,
      strongPointId,
    });
  }
  if (!bWin) return [];
  if (enemy) placeTeam(player, enemy.userId, enemy.index, campOf(player, enemy.userId));
  return teamsOn(player, strongPointId).length === 0 ? capture(player, who, strongPointId) : [];
}

/** What the player gets for a fight that was won. */
export function honour(player: Player): readonly ItemAmount[] {
  const { totalBattleWinCount = 0 } = player.data.userData.userColstarData;
  changeOwnWar(player, { totalBattleWinCount: totalBattleWinCount + 1 });
  return player.gain([
    { id: MEDAL, num: 20 },
    { id: DIAMOND, num: 10 },
  ]);
}

// ---- The others

const pick = <T>(list: readonly T[]): T | undefined => sample(list);

/** One of the other players attacks what is next to a team, or moves it. Homes are left alone. */
export function playOn(player: Player): void {
  const who: Fielded = { userId: pick(OTHERS)!.userId, index: Math.floor(Math.random() * 3) };
  const from = warOf(player).userGameDataMap?.[who.userId]?.teamMap?.[who.index]?.strongPointId;
  if (!from) return;
  const camp = campOf(player, who.userId);
  const near = pointBy(from).links.filter((id) => !CAMPS.includes(id));
  const goal = pick(near.filter((id) => !isFriendly(player, holderOf(player, id), camp)));
  if (goal) attack(player, who, goal);
  else {
    const free = near.filter((id) => teamsOn(player, id).length < pointBy(id).limit);
    const to = pick(free);
    if (to) move(player, who, to);
  }
  if (Math.random() < 0.2) borrow(player);
  turnUp(player);
}

function move(player: Player, { userId, index }: Fielded, strongPointId: number): void {
  placeTeam(player, userId, index, strongPointId);
  const campId = campOf(player, userId);
  record(player, WarEvent.moved, { userId, nickname: nameOf(player, userId), campId, strongPointId, index });
}

/** Moves a team of a mate who allows it. */
export function send(player: Player, userId: number, team: Fielded, strongPointId: number): void {
  placeTeam(player, team.userId, team.index, strongPointId);
  const campId = campOf(player, userId);
  const [nickname, otherNickname] = [userId, team.userId].map((id) => nameOf(player, id));
  const names = { userId, nickname, otherUserId: team.userId, otherNickname, otherIndex: team.index };
  record(player, WarEvent.sent, { ...names, campId, strongPointId });
}

/** A mate sends a team of the player's, if it has units, stands idle at home and may be sent. */
function borrow(player: Player): void {
  const { dispatchRule, teamMap = {} } = warOf(player).userGameDataMap?.[player.userId] ?? {};
  const home = ownCamp(player);
  const idle = Object.entries(teamMap).find(
    ([index, { strongPointId }]) =>
      strongPointId === home && teamFor(player, { userId: player.userId, index: Number(index) }),
  );
  const mate = pick(OTHERS.filter(({ userId }) => campOf(player, userId) === home));
  const isFree = (id: number): boolean =>
    holderOf(player, id) === home && teamsOn(player, id).length < pointBy(id).limit;
  const to = pick(pointBy(home).links.filter(isFree));
  if (dispatchRule === 1 && idle && mate && to) {
    send(player, mate.userId, { userId: player.userId, index: Number(idle[0]) }, to);
  }
}

function attack(player: Player, who: Fielded, strongPointId: number): void {
  const [enemy] = teamsOn(player, strongPointId);
  if (!enemy) {
    capture(player, who, strongPointId);
    return;
  }
  const [left, right] = [teamFor(player, who, enemy), teamFor(player, enemy, who)];
  const isWon = !right || fight(left!, opposite(right), '', Math.random).winTeamId === 1;
  endAttack(player, who, strongPointId, isWon);
}

/** Something new turns up when there is little left to find, where the player can take it. */
function turnUp(player: Player): void {
  const points = warOf(player).strongPointMap ?? {};
  const found = new Set(POINTS.map(({ id }) => points[id]?.randomRewardId));
  const missing = FINDS.find((find) => !found.has(find));
  const camp = ownCamp(player);
  const isFree = (id: number): boolean => !points[id]?.randomRewardId && !isFriendly(player, points[id]?.campId, camp);
  const place = pick(POINTS.filter(({ id }) => !CAMPS.includes(id) && isFree(id)));
  if (missing && place) changeWar(player, { strongPointMap: { [place.id]: { randomRewardId: missing } } });
}
