import type { BattleInfo } from '@/battle/BattleInfo';
import { BATTLE_MODE } from '@/core/BattleGNS';
import type { PvpBattleRecord, PvpBattleSide } from '@/modes/records/PvpBattleRecord';
import type { FriendRecord } from '@/social/friends/friendData';
import { Deed, tell } from '../deeds';
import { isBeginner } from '../features/app/account';
import { KEPT } from '../logs';
import { equalsOf, OTHERS, PLAYERS } from '../others';
import { personBy } from '../people';
import type { Player } from '../player';
import { asNow } from '../rankings';
import { foughtBattle } from './battles';
import type { Team } from './fight';
import { teamPower } from './power';
import { opposite, otherTeam, playerTeams } from './teams';
import { uuidOf } from './videos';

/*
 * What players have fought against each other, as the modes list it. Each battle can be watched.
 */

const PEAK = 37;
/** How many queues fight in the peak arena; one does in the others. */
export const PEAK_QUEUES = [0, 1, 2];

/** What a mode ranks by, before and after a battle. */
type Score = Pick<PvpBattleSide, 'rank' | 'integral2' | 'changeIntegral'>;

/** In the arenas, by the place among all. Whoever is attacked there keeps them. */
export const rivalPoints = (place: number): number => 1_500 - 56 * place;
export const pointsOf = (userId: number): number => rivalPoints(PLAYERS.findIndex((one) => one.userId === userId));

interface Fighter {
  side: PvpBattleSide;
  /** One for each queue. */
  teams: readonly Team[];
}

type Known = Pick<PvpBattleSide, 'userId' | 'nickname' | 'flag' | 'headFrame' | 'gameId'>;

function sideOf({ userId, nickname, flag, headFrame, gameId }: Known, combat: number): PvpBattleSide {
  return { userId, nickname, flag, headFrame, gameId, combat, combatArr: [combat] };
}

function ownFighter(player: Player, scene: number, mode?: BATTLE_MODE): Fighter {
  const teams = playerTeams(player, scene, mode);
  const own = { ...(player.data.userData as unknown as Known), gameId: Number(player.gameId) };
  return { side: sideOf(own, teamPower(player, teams[0]!)), teams };
}

function fighterOf(user: FriendRecord, i: number): Fighter {
  const side = { ...sideOf(user, user.combat), rank: 3 + i, integral2: pointsOf(user.userId) };
  return { side, teams: PEAK_QUEUES.map((queue) => otherTeam(user, queue)) };
}

function fought(scene: number, seed: string, attacker: Fighter, defender: Fighter): PvpBattleRecord {
  const queues = scene === PEAK ? PEAK_QUEUES : [0];
  const teamOf = ({ teams }: Fighter, queue: number): Team => teams[queue % teams.length]!;
  const pairs = queues.map((queue) => [teamOf(attacker, queue), opposite(teamOf(defender, queue))] as const);
  const report = foughtBattle(`${scene}`, pairs, `${scene}/${seed}`);
  const { winTeamId } = report;
  const scored = ({ side }: Fighter, team: number) => ({ ...side, changeIntegral: winTeamId === team ? 12 : -9 });
  return { uuid: uuidOf(report), winTeamId, atkUserInfo: scored(attacker, 1), defUserInfo: scored(defender, 2) };
}

/** Those before today, against equals; the last one was a robot. */
function ownBattles(player: Player, scene: number): PvpBattleRecord[] {
  if (isBeginner(player)) return [];
  const { side, teams } = ownFighter(player, scene);
  const { userArenaData, userArena3TeamData } = player.data.userData;
  const { exp: integral2 = 0 } = scene === PEAK ? userArena3TeamData : userArenaData;
  const own = { side: { ...side, rank: 12, integral2 }, teams };
  return equalsOf(side.combat ?? 0).map((user, i, { length }) => {
    const { side: theirs, ...others } = fighterOf(user, i);
    const other = { side: { ...theirs, ...(i === length - 1 && { npcId: 7 }) }, ...others };
    const [attacker, defender] = i % 3 === 2 ? [other, own] : [own, other];
    return fought(scene, `${player.gameId}/${player.uid}/${i}`, attacker!, defender!);
  });
}

const othersBattles = (scene: number): PvpBattleRecord[] =>
  [0, 3, 4, 7].map((i) => fought(scene, `${i}`, fighterOf(OTHERS[i]!, i), fighterOf(OTHERS[i ^ 1]!, i ^ 1)));

/** What was fought once stays as it was. */
const known = new WeakMap<Player, Record<string, PvpBattleRecord[]>>();
function once(player: Player, key: string, fight: () => PvpBattleRecord[]): PvpBattleRecord[] {
  const lists = known.get(player) ?? {};
  const list = lists[key] ?? fight();
  known.set(player, { ...lists, [key]: list });
  return list;
}
const ownKept = (player: Player, scene: number): PvpBattleRecord[] =>
  once(player, `own${scene}`, () => ownBattles(player, scene));

export const listOwn = (scene: number) => (player: Player) => ({
  list: ownKept(player, scene).map(({ atkUserInfo, defUserInfo, ...battle }): PvpBattleRecord => {
    return { ...battle, atkUserInfo: asNow(player, atkUserInfo), defUserInfo: asNow(player, defUserInfo) };
  }),
});
export const listOthers = (scene: number) => (player: Player) => ({
  list: once(player, `${scene}`, () => othersBattles(scene)),
});

/** Puts a battle on top of the list of its mode, with the scores of the player and of the other one. */
function enlist(player: Player, battle: BattleInfo, enemyId: number, scores: [Score, Score], mode: BATTLE_MODE): void {
  const enemy = personBy(player, enemyId);
  if (!enemy) return;
  const scene = Number.parseInt(battle.mapId, 10);
  const own = { ...ownFighter(player, scene, mode).side, ...scores[0] };
  const theirs = { ...sideOf(enemy, enemy.combat ?? 0), ...scores[1] };
  const [atkUserInfo, defUserInfo] = mode === BATTLE_MODE.ATTACK ? [own, theirs] : [theirs, own];
  const list = ownKept(player, scene);
  list.unshift({ uuid: uuidOf(battle), winTeamId: battle.winTeamId, atkUserInfo, defUserInfo });
  list.splice(KEPT);
}

/** Of a battle that the player has just fought. */
export function noteBattle(player: Player, battle: BattleInfo, enemyId: number, scores: [Score, Score]): void {
  tell(player, Deed.arenaFight);
  if (battle.winTeamId === 1) tell(player, Deed.arenaWin);
  enlist(player, battle, enemyId, scores, BATTLE_MODE.ATTACK);
}

/** Of one in which somebody has attacked the player. */
export const noteRaid = (player: Player, battle: BattleInfo, enemyId: number, scores: [Score, Score]): void =>
  enlist(player, battle, enemyId, scores, BATTLE_MODE.DEFENSE);
