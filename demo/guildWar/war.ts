import {
  GarrisonAction,
  type GuildWarBattleRecord,
  type GuildWarGarrison,
  type GuildWarPointState,
  type GuildWarRecord,
} from '@/guild/war/GuildWarMap';
import { pick } from '../art/draw/random';
import type { DeepPartial } from '../feature';
import { change, guildOf, hasServed, idsIn, isOfficer } from '../features/guild/guild';
import { DELETED, EMPTIED, into, merge } from '../merge';
import type { Player } from '../player';
import { BIG, births, cellBy, neighboursOf, points } from './map';
import { measure } from './measure';
import { firstSeason, seasonFrom, stageAt, startFor, statusOf } from './season';
import { strengthOf } from './teams';

/*
 * The season's war as the server plays it: the player's guild against six others, which act by the same rules.
 */

const RIVALS = [1002, 1003, 1004, 1005, 1006, 1007];
/** What each guild does in a stage of orders, the player's members included. */
const MOVES = 8;
/** The points with which a guild begins: as many as bring it to its neighbours. */
const LAND = 41;
/** The strength of a point that nobody has taken, by its kind; 1 is as strong as the player's best team. */
const GUARDS = [0, 0, 0.3, 0.4, 0.5, 0.6, 0.75, 1.5];
/** What a point is worth, by its kind. */
export const GAIN = [0, 0, 5, 10, 20, 40, 60, 200];

/** How often a team can attack in a stage of orders. */
export const ACTIONS = 3;

const SIGN_UP = 11;
const CENSUS = 12;

interface War {
  guildId: number;
  season: { start: number; end: number };
  /** How many stages of the season have begun. */
  stage: number;
  record: GuildWarRecord;
  /** What others have done in this stage. */
  moves: number;
  /** What each of the other guilds has won; the player's has its points in its record. */
  points: Record<number, number>;
}

const wars = new WeakMap<Player, War>();

const idsOf = (player: Player): number[] => [
  guildOf(player).guildId,
  ...RIVALS.filter((id) => id !== guildOf(player).guildId),
];

const mapOf = ({ record }: War): Record<string, GuildWarPointState> => record.mapDataMap?.map ?? {};
const isOrders = (status?: number): boolean => status === 21 || status === 31;
const takesOrders = ({ record }: War): boolean => record.mapDataMap !== undefined && isOrders(record.status);
const isBattles = (status?: number): boolean => status === 22 || status === 32;

/** Guilds start at their own places with what lies around them. */
function territories(player: Player, size: number): Record<string, GuildWarPointState> {
  const guilds = idsOf(player);
  const map: Record<string, GuildWarPointState> = Object.fromEntries(
    guilds.map((guildId, i) => [births[i], { guildId }]),
  );
  for (let step = 1; step < size; step++) {
    for (const guildId of guilds) {
      const next = borderOf(map, guildId).find((key) => !map[key] && cellBy.get(key)!.type !== BIG);
      if (next) map[next] = { guildId };
    }
  }
  return map;
}

/** The points that a guild could reach: those beside its own. */
function borderOf(map: Record<string, GuildWarPointState>, guildId: number): string[] {
  const own = Object.keys(map).filter((key) => map[key].guildId === guildId);
  const beside = new Set(own.flatMap(neighboursOf));
  return [...beside].filter((key) => map[key]?.guildId !== guildId && cellBy.get(key)!.type !== 1);
}

/** A war as it stands at the beginning of a stage; its part of the guild's record begins anew with it. */
function newWar(player: Player, season = firstSeason(), number = 12): War {
  const stage = stageAt(season.start);
  const status = statusOf(stage);
  const isUnderWay = status > CENSUS;
  const record: GuildWarRecord = {
    status,
    id: number,
    seasonStartTimestamp: season.start,
    seasonEndTimestamp: season.end,
    mapDataMap: {
      map: territories(player, isUnderWay ? LAND + MOVES : LAND),
      garrisonCountMap: {},
      guildIdArr: idsOf(player),
      mapId: 1,
    },
    recordBattleMap: {},
    danMap: { 1: 46, 2: 31, 3: 18, 4: 9, 5: 3 },
  };
  const { exp, userMap } = guildOf(player);
  /**
   * A guild that was founded since had no time to sign up; where others decide, they have done so. Whoever joins after the
   * end had no part in it.
   */
  const isIn = Date.now() < season.end && (isUnderWay ? exp > 0 : !isOfficer(player));
  const others = Object.keys(userMap).filter((id) => Number(id) !== player.userId);
  const given = <T>(...entries: [place: number, value: T][]): Record<string, T> =>
    Object.fromEntries(entries.flatMap(([place, value]) => (others[place] ? [[others[place], value]] : [])));
  guildOf(player).guildGVGData = {
    bSignUp: isIn,
    bUnlock: isIn && isUnderWay,
    point: isIn ? wonOn(record, guildOf(player).guildId) : 0,
    commanderMap: given([0, 1], [2, 1]),
    applyCommanderMap: given([3, 1], [6, 1]),
    entrustMap: given([1, [0, -1, 0]], [4, [0]]),
  };
  const points = Object.fromEntries(RIVALS.map((id) => [id, wonOn(record, id)]));
  const war = { guildId: guildOf(player).guildId, season, stage, record, moves: 0, points };
  if (isUnderWay && isIn) addFirstRecords(player, war);
  return war;
}

/** The points that a guild has taken beyond the land with which it began. */
function takenBy({ mapDataMap }: GuildWarRecord, guildId: number): string[] {
  const map = mapDataMap?.map ?? {};
  return Object.keys(map)
    .filter((key) => map[key].guildId === guildId)
    .slice(LAND);
}

const wonOn = (record: GuildWarRecord, guildId: number): number =>
  takenBy(record, guildId).reduce((sum, key) => sum + GAIN[cellBy.get(key)!.type], 0);

/** Who of the guild has taken them. */
function addFirstRecords(player: Player, war: War): void {
  const fighters = [...(hasServed(player) ? [player.userId] : []), ...fightersOf(player)];
  const own = war.guildId;
  const battles = takenBy(war.record, own).map((strPos, i): GuildWarBattleRecord => {
    return { userId: fighters[i % fighters.length], winFlag: 1, atkGuildId: own, strPos };
  });
  war.record.recordBattleMap = Object.fromEntries(battles.entries());
}

export function warOf(player: Player): War {
  let war = wars.get(player);
  if (!war || war.guildId !== guildOf(player).guildId) {
    war = newWar(player, war?.season, war?.record.id);
    wars.set(player, war);
  }
  return war;
}

function push(player: Player, delta: DeepPartial<GuildWarRecord> | object): void {
  player.push('on_gvg_change', merge(warOf(player).record, delta));
}

/** An empty list of points would clear the map. */
const changePoints = (player: Player, map: Record<string, object>, more: object = {}): void =>
  push(player, { mapDataMap: { ...(Object.keys(map).length > 0 && { map }), ...more } });

/** The team has used one more of its actions. */
export function countAction(player: Player, { userId, index }: GuildWarGarrison): void {
  const used = warOf(player).record.mapDataMap?.garrisonCountMap?.[userId]?.[index] ?? 0;
  changePoints(player, {}, { garrisonCountMap: { [userId]: { [index]: used + 1 } } });
}

// ---- Garrisons

type Garrisons = 'atkGarrisonMap' | 'defGarrisonMap';

/** The change that makes a list of garrisons of what is there; without any the whole list goes. */
function listed(before: Record<string, GuildWarGarrison> | undefined, after: readonly GuildWarGarrison[]): unknown {
  if (after.length === 0) return before ? DELETED : undefined;
  const surplus = Object.keys(before ?? {}).filter((key) => Number(key) >= after.length);
  return { ...Object.fromEntries(after.entries()), ...Object.fromEntries(surplus.map((key) => [key, DELETED])) };
}

const all = (point: GuildWarPointState | undefined, side: Garrisons): GuildWarGarrison[] =>
  Object.values(point?.[side] ?? {});

const isSame = (a: GuildWarGarrison, b: GuildWarGarrison): boolean =>
  a.guildId === b.guildId && a.userId === b.userId && a.index === b.index;

/** A team leaves where it stands idle and goes to a point. */
export function send(player: Player, key: string, side: Garrisons, garrison: GuildWarGarrison): void {
  const map = mapOf(warOf(player));
  const changed: Record<string, Record<string, unknown>> = {};
  for (const [place, point] of Object.entries(map)) {
    const defenders = all(point, 'defGarrisonMap');
    const left = defenders.filter((one) => !isSame(one, garrison));
    if (left.length < defenders.length) changed[place] = { defGarrisonMap: listed(point.defGarrisonMap, left) };
  }
  const there = all(map[key], side).filter((one) => !isSame(one, garrison));
  changed[key] = { ...changed[key], [side]: listed(map[key]?.[side], [...there, garrison]) };
  changePoints(player, changed);
}

/** Whether a team is on an attack or committed to a defence. */
export const isBusy = (player: Player, team: GuildWarGarrison): boolean =>
  Object.values(mapOf(warOf(player))).some(
    (point) =>
      all(point, 'atkGarrisonMap').some((one) => isSame(one, team)) ||
      all(point, 'defGarrisonMap').some((one) => isSame(one, team) && one.action === GarrisonAction.committed),
  );

/** In peace nobody attacks what is defended. */
export function isProtected(player: Player, key: string): boolean {
  const { record } = warOf(player);
  return record.status !== 31 && Boolean(record.mapDataMap?.map?.[key]?.defGarrisonMap);
}

/** Whether a guild may attack a point in the present stage. */
export const isInReach = (player: Player, guildId: number, key: string): boolean =>
  !isProtected(player, key) && borderOf(mapOf(warOf(player)), guildId).includes(key);

// ---- What the others do

/** Members of the player's guild who command their own teams. */
function fightersOf(player: Player): number[] {
  const { userMap, guildGVGData } = guildOf(player);
  const ids = Object.keys(userMap).map(Number);
  return ids.filter((id) => id !== player.userId && !guildGVGData?.entrustMap?.[id]);
}

/** The teams that the player has left to the commanders and that can still do something, if there is a commander beside him. */
function entrustedTeams(player: Player): GuildWarGarrison[] {
  const { guildId, guildGVGData = {} } = guildOf(player);
  const { commanderMap = {}, entrustMap = {} } = guildGVGData;
  if (!Object.keys(commanderMap).some((id) => Number(id) !== player.userId)) return [];
  const used = warOf(player).record.mapDataMap?.garrisonCountMap?.[player.userId] ?? {};
  return Object.entries(entrustMap[player.userId] ?? {})
    .filter(([index, until]) => (until === 0 || until > Date.now()) && (used[index] ?? 0) < ACTIONS)
    .map(([index]) => ({ guildId, userId: player.userId, index: Number(index) }))
    .filter((team) => strengthOf(player, team) > 0 && !isBusy(player, team));
}

/** Sends a team to a point of its guild that is attacked, or to take another one. */
function command(player: Player, team: GuildWarGarrison): void {
  const war = warOf(player);
  const { guildId } = team;
  if (isBusy(player, team)) return;
  const threatened = Object.keys(mapOf(war)).filter((key) => {
    const point = mapOf(war)[key];
    return point.guildId === guildId && point.atkGarrisonMap && cellBy.get(key)?.type !== 1;
  });
  if (threatened.length > 0 && war.moves % 2) {
    send(player, pick(threatened, Math.random), 'defGarrisonMap', { ...team, action: GarrisonAction.committed });
    return;
  }
  const targets = borderOf(mapOf(war), guildId).filter((key) => isInReach(player, guildId, key));
  const rivals = targets.filter((key) => mapOf(war)[key]?.guildId);
  const goals = rivals.length > 0 && Math.random() < 0.5 ? rivals : targets;
  if (goals.length === 0) return;
  send(player, pick(goals, Math.random), 'atkGarrisonMap', team);
  if (team.userId === player.userId) countAction(player, team);
}

/** One team of every guild moves; commanders of the player's begin with what he has entrusted to them. */
function moveOthers(player: Player): void {
  const war = warOf(player);
  const [entrusted] = entrustedTeams(player);
  war.moves++;
  for (const guildId of idsOf(player)) {
    const members = guildId === war.guildId ? fightersOf(player) : idsIn(player, guildId);
    const next = { guildId, userId: members[war.moves % members.length], index: (war.moves - 1) % 3 };
    const team = guildId === war.guildId && entrusted ? entrusted : next;
    if (team.userId) command(player, team);
  }
}

const masterOf = (player: Player): number =>
  Object.values(guildOf(player).userMap).find(({ position }) => position === 1)?.userId ?? player.userId;

/** The strongest attackers take a point if they beat whoever defends it, and stay there. */
function fight(player: Player): void {
  const war = warOf(player);
  const changed: Record<string, object> = {};
  const battles: GuildWarBattleRecord[] = [];
  for (const [key, point] of Object.entries(mapOf(war))) {
    const attackers = all(point, 'atkGarrisonMap');
    if (attackers.length === 0) continue;
    const defenders = all(point, 'defGarrisonMap');
    const { type } = cellBy.get(key)!;
    const sum = (teams: GuildWarGarrison[]) => teams.reduce((total, team) => total + strengthOf(player, team), 0);
    const strength = (guildId: number) => sum(attackers.filter((team) => team.guildId === guildId));
    const best = [...new Set(attackers.map(({ guildId }) => guildId))].sort((a, b) => strength(b) - strength(a))[0];
    const hasWon = strength(best) > (defenders.length > 0 ? sum(defenders) : GUARDS[type] * measure(player));
    const winners = hasWon ? attackers.filter(({ guildId }) => guildId === best) : defenders;
    for (const team of attackers) {
      const isOwn = team.guildId === war.guildId;
      if (!isOwn && point.guildId !== war.guildId) continue;
      const won = hasWon && team.guildId === best;
      const defGuildId = point.guildId || undefined;
      const userId = isOwn ? team.userId : (defenders[0]?.userId ?? masterOf(player));
      battles.push({
        userId,
        winFlag: isOwn ? (won ? 1 : 2) : won ? 4 : 3,
        atkGuildId: team.guildId,
        strPos: key,
        ...(defGuildId && { defGuildId }),
      });
    }
    if (hasWon) gain(player, best, GAIN[type]);
    changed[key] = {
      ...(hasWon && { guildId: best }),
      atkGarrisonMap: DELETED,
      defGarrisonMap: listed(
        point.defGarrisonMap,
        winners.map((team) => ({ ...team, action: GarrisonAction.idle })),
      ),
    };
  }
  const first = Object.keys(war.record.recordBattleMap ?? {}).length;
  const recordBattleMap = Object.fromEntries(battles.map((battle, i) => [first + i, battle]));
  if (battles.length === 0 && Object.keys(changed).length === 0) return;
  changePoints(player, changed);
  if (battles.length > 0) push(player, { recordBattleMap });
}

/** What a guild has won in the season. */
export const pointsOf = (player: Player, guildId: number): number =>
  guildId === warOf(player).guildId ? (guildOf(player).guildGVGData?.point ?? 0) : (warOf(player).points[guildId] ?? 0);

function gain(player: Player, guildId: number, more: number): void {
  const point = pointsOf(player, guildId) + more;
  if (guildId === warOf(player).guildId) change(player, { guildGVGData: { point } });
  else warOf(player).points[guildId] = point;
}

/** What the members of the player's guild have won and held, by their ids. */
export function meritsOf(player: Player): Record<string, number> {
  const merits: Record<string, number> = {};
  for (const { userId, winFlag, strPos } of Object.values(warOf(player).record.recordBattleMap ?? {})) {
    if (winFlag % 2) merits[userId] = (merits[userId] ?? 0) + GAIN[cellBy.get(strPos)!.type];
  }
  return merits;
}

/** Teams that have defended are free again, and all may act anew. */
function beginOrders(player: Player): void {
  const war = warOf(player);
  war.moves = 0;
  const freed = Object.entries(mapOf(war)).flatMap(([key, point]) => {
    const defenders = all(point, 'defGarrisonMap').map((team) => ({ ...team, action: GarrisonAction.idle }));
    return defenders.length > 0 ? [[key, { defGarrisonMap: Object.fromEntries(defenders.entries()) }]] : [];
  });
  changePoints(player, Object.fromEntries(freed), { garrisonCountMap: EMPTIED });
  player.changeUser({ userGVGData: { wipeOutCount: 0 } });
}

// ---- The season

function enterStage(player: Player, stage: number): void {
  const war = warOf(player);
  war.stage = stage;
  const status = statusOf(stage);
  if (status === CENSUS && !guildOf(player).guildGVGData?.bSignUp) {
    push(player, { status, mapDataMap: DELETED });
    return;
  }
  push(player, { status });
  if (status > CENSUS && guildOf(player).guildGVGData?.bSignUp && !guildOf(player).guildGVGData?.bUnlock) {
    change(player, { guildGVGData: { bUnlock: true } });
  }
  if (!war.record.mapDataMap) return;
  if (isOrders(status)) beginOrders(player);
  if (isBattles(status)) fight(player);
}

function beginSeason(player: Player, season: War['season'], number: number): void {
  const before = guildOf(player).guildGVGData ?? {};
  const war = newWar(player, season, number);
  wars.set(player, war);
  const next = guildOf(player).guildGVGData!;
  const entrusted = before.entrustMap?.[player.userId];
  // Teams stay entrusted until the player calls them back.
  if (entrusted) next.entrustMap = { ...next.entrustMap, [player.userId]: entrusted };
  change(player, { guildGVGData: into(before, next) });
  player.push('on_gvg_data', { gvgData: war.record });
}

/** Whoever is new in a guild hears how it stands. */
export function tellWar(player: Player): void {
  const { record } = warOf(player);
  change(player, { guildGVGData: guildOf(player).guildGVGData });
  player.push('on_gvg_data', { gvgData: record });
}

/** What a season brings, as it then stands. */
export const whenSeasonEnds: ((player: Player) => void)[] = [];

/** Brings the war up to the present, whether the player was there or not. */
export function catchUp(player: Player): void {
  const war = warOf(player);
  const isOver = Date.now() >= war.season.end;
  for (const now = stageAt(war.season.start); war.stage < now; ) {
    while (takesOrders(war) && war.moves < MOVES) moveOthers(player);
    if (takesOrders(war)) for (const team of entrustedTeams(player)) command(player, team);
    enterStage(player, war.stage + 1);
  }
  if (!isOver) return;
  for (const end of whenSeasonEnds) end(player);
  player.push('on_gvg_change', {});
  beginSeason(player, seasonFrom(Date.now()), war.record.id! + 1);
}

/** Goes on for a moment: others act, too. A team can be entrusted to commanders who have sent all others already. */
export function goOn(player: Player): void {
  catchUp(player);
  const war = warOf(player);
  if (!takesOrders(war)) return;
  const [entrusted] = entrustedTeams(player);
  if (war.moves < MOVES) moveOthers(player);
  else if (entrusted) command(player, entrusted);
}

/** Has a season stand at the beginning of its first stage with that status. */
export function skipTo(player: Player, status: number): void {
  beginSeason(player, seasonFrom(startFor(status)), warOf(player).record.id! + 1);
}

export const signUp = (player: Player): void => {
  if (warOf(player).record.status === SIGN_UP) change(player, { guildGVGData: { bSignUp: true } });
};

/** The best kind of point that the player's guild holds. */
export function topKind(player: Player): number {
  const war = warOf(player);
  const held = points.filter(({ x, y }) => mapOf(war)[`${x}-${y}`]?.guildId === war.guildId);
  return Math.max(2, ...held.map(({ type }) => type));
}
