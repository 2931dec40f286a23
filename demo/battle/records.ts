import type { BattleInfo } from '@/battle/BattleInfo';
import { BATTLE_MODE } from '@/core/BattleGNS';
import type { PvpBattleRecord, PvpBattleSide } from '@/modes/records/PvpBattleRecord';
import type { FriendRecord } from '@/social/friends/friendData';
import { Deed, tell } from '../deeds';
import { isBeginner } from '../features/app/account';
import { KEPT } from '../logs';
import { OTHERS, PLAYERS } from '../others';
import { personBy } from '../people';
import type { Player } from '../player';
import { asNow } from '../rankings';
import { foughtBattle } from './battles';
import type { Team } from './fight';
import { teamPower } from './power';
import { isMatchFor } from './raids';
import { opposite, otherTeam, playerTeams } from './teams';
import { keepVideo } from './videos';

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
  return { side: sideOf(own, teamPower(player, teams[0])), teams };
}

function fighterOf(user: FriendRecord): Fighter {
  return { side: sideOf(user, user.combat), teams: PEAK_QUEUES.map((queue) => otherTeam(user, queue)) };
}

function fought(scene: number, seed: string, attacker: Fighter, defender: Fighter): PvpBattleRecord {
  const queues = scene === PEAK ? PEAK_QUEUES : [0];
  const teamOf = ({ teams }: Fighter, queue: number): Team => teams[queue % teams.length];
  const pairs = queues.map((queue) => [teamOf(attacker, queue), opposite(teamOf(defender, queue))] as const);
  const report = foughtBattle(`${scene}`, pairs, `${scene}/${seed}`);
  const { winTeamId } = report;
  return { uuid: keepVideo(report), winTeamId, atkUserInfo: attacker.side, defUserInfo: defender.side };
}

/** What the player fought in a mode before today. */
export interface Earlier {
  /** Against whom, from the last battle back. */
  rivals: readonly number[];
  /** The scores after a battle, the player's first. They are asked for from the last battle back, too. */
  scoresAfter(userId: number, isWon: boolean, isAttack: boolean): [Score, Score];
}
const modes = new Map<number, (player: Player) => Earlier>();

/** In some the player was attacked. */
function earlierBattles(player: Player, scene: number): PvpBattleRecord[] {
  if (isBeginner(player)) return [];
  const own = ownFighter(player, scene);
  const { rivals, scoresAfter } = modes.get(scene)!(player);
  return rivals.map((userId, i) => {
    const isAttack = i % 3 !== 2 || !isMatchFor(player, userId);
    const other = fighterOf(personBy(player, userId)!);
    const [attacker, defender] = isAttack ? [own, other] : [other, own];
    const battle = fought(scene, `${player.gameId}/${player.uid}/${i}`, attacker, defender);
    const [ours, theirs] = scoresAfter(userId, (battle.winTeamId === 1) === isAttack, isAttack);
    const [atk, def] = isAttack ? [ours, theirs] : [theirs, ours];
    return { ...battle, atkUserInfo: { ...attacker.side, ...atk }, defUserInfo: { ...defender.side, ...def } };
  });
}

function othersBattles(scene: number): PvpBattleRecord[] {
  const fighterAt = (i: number): Fighter => {
    const { side, teams } = fighterOf(OTHERS[i]);
    return { side: { ...side, integral2: rivalPoints(i) }, teams };
  };
  return [0, 3, 4, 7].map((i) => fought(scene, `${i}`, fighterAt(i), fighterAt(i ^ 1)));
}

/** What was fought once stays as it was. */
const known = new WeakMap<Player, Record<string, PvpBattleRecord[]>>();
function once(player: Player, key: string, fight: () => PvpBattleRecord[]): PvpBattleRecord[] {
  const lists = known.get(player) ?? {};
  const list = lists[key] ?? fight();
  known.set(player, { ...lists, [key]: list });
  return list;
}
const ownKept = (player: Player, scene: number): PvpBattleRecord[] =>
  once(player, `own${scene}`, () => earlierBattles(player, scene));

/** The mode says what was fought before it is noted here. */
export function listOwn(scene: number, earlier: (player: Player) => Earlier) {
  modes.set(scene, earlier);
  return (player: Player) => ({
    list: ownKept(player, scene).map(({ atkUserInfo, defUserInfo, ...battle }): PvpBattleRecord => {
      return { ...battle, atkUserInfo: asNow(player, atkUserInfo), defUserInfo: asNow(player, defUserInfo) };
    }),
  });
}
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
  list.unshift({ uuid: keepVideo(battle), winTeamId: battle.winTeamId, atkUserInfo, defUserInfo });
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
