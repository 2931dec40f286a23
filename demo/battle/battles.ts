import { createHash } from 'node:crypto';
import { sumBy } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { random } from '../art/draw/random';
import { Deed, tell } from '../deeds';
import type { Player } from '../player';
import { fight, type Team } from './fight';
import { withHalos } from './halos';
import { useLentUnits } from './lentUnits';
import { rulesOf, withEffects } from './rules';
import { npcTeam, opposite, playerTeams } from './teams';

/** A battle that the player has neither settled nor given up. */
interface Running {
  scene: number;
  mapId: string;
  battleData: BattleInfo;
  progress?: object;
  /** What it has brought, if it had to be settled before the player came back to it (`openBattles.ts`). */
  settled?: object;
}

const FORTS: readonly number[] = [BATTLE_SCENE.PVE_FORT, BATTLE_SCENE.PVE_SOLO_FORT];

/** A group of the computer's, or a team, also one that stands at the right already. */
type Enemy = number | Team;

const running = new WeakMap<Player, Map<number, Running>>();
const count = new WeakMap<Player, number>();

export const runningBattles = (player: Player): Map<number, Running> => {
  const battles = running.get(player) ?? new Map<number, Running>();
  running.set(player, battles);
  return battles;
};

const sceneOf = (mapId: string): number => Number.parseInt(mapId, 10);

/**
 * Fights a battle of the player against a group of `npcGroup` or another's team, or one for each queue, and pushes its report. It runs
 * until `closeBattle`:
 *
 *     'game.cracksHandler.battle': takes({ id: int }, (player, { id }) => {
 *       fightBattle(player, `14_${id}_1_1`, npcGroup(60));
 *     }),
 *     'game.cracksHandler.battleEnd': takes({ mapId: text }, (player, { mapId }) => {
 *       const isWon = closeBattle(player, 14, mapId)?.winTeamId === 1;
 *       return { bWin: isWon, rewards: isWon ? player.gain(rewards) : [] };
 *     }),
 */
export function fightBattle(
  player: Player,
  mapId: string,
  enemies: Enemy | readonly Enemy[],
  teams: readonly Team[] = playerTeams(player, sceneOf(mapId)),
): BattleInfo {
  const keys = teams.flatMap(({ heroes }) => heroes.map(({ data }) => data.idAlias));
  const scene = sceneOf(mapId);
  // The waves of a fort are one battle.
  if (!FORTS.includes(scene) || !runningBattles(player).has(scene)) useLentUnits(player, mapId, keys);
  return runBattle(player, reckon(player, mapId, [enemies].flat(), teams));
}

/** The same for a report that a mode has made itself with `foughtBattle`. */
export function runBattle(player: Player, battleData: BattleInfo): BattleInfo {
  const { mapId } = battleData;
  const scene = sceneOf(mapId);
  runningBattles(player).set(scene, { scene, mapId, battleData });
  player.push('on_battle', battleData);
  return battleData;
}

/**
 * Ends the running battle of a scene; the report that comes back tells who has won. Modes name their own scene: the id
 * that was sent may be that of another mode's battle. Fights for damage all count `asWon`: players are told of a victory.
 */
export function closeBattle(player: Player, scene: number, mapId: string, asWon = false): BattleInfo | undefined {
  const battles = runningBattles(player);
  const battle = battles.get(scene);
  if (battle?.mapId !== mapId || battle.settled) return undefined;
  battles.delete(battle.scene);
  tellFight(player, asWon ? { winTeamId: 1 } : battle.battleData);
  return battle.battleData;
}

/** What the enemies have taken in all fights of a battle, from whomever: players see that sum while they fight. */
export const damageOf = ({ result }: BattleInfo): number =>
  sumBy(
    result.flatMap(({ heroDataArr2 = [], reserveHeroDataArr2 = [] }) => [...heroDataArr2, ...reserveHeroDataArr2]),
    (unit) => unit?.defHurt ?? 0,
  );

/** Battles count that are settled, watched or not. */
export function tellFight(player: Player, { winTeamId }: Pick<BattleInfo, 'winTeamId'>): void {
  tell(player, Deed.fight);
  if (winTeamId === 1) tell(player, Deed.win);
  else tell(player, Deed.lose);
}

/** The player leaves a running battle: nobody settles it, and what it has taken, such as a try, stays used up. */
export function giveUpBattle(player: Player, mapId: string): void {
  const battles = runningBattles(player);
  if (battles.get(sceneOf(mapId))?.mapId === mapId) battles.delete(sceneOf(mapId));
}

function reckon(player: Player, mapId: string, enemies: readonly Enemy[], teams: readonly Team[]): BattleInfo {
  const nth = (count.get(player) ?? 0) + 1;
  count.set(player, nth);
  const rules = rulesOf(player, mapId);
  const pairs = enemies.map((enemy, i) => {
    const theirs = typeof enemy === 'number' ? npcTeam(enemy) : opposite(enemy);
    return [withEffects(teams[i % teams.length], rules.own), withEffects(theirs, rules.enemies)] as const;
  });
  return foughtBattle(mapId, pairs, `${player.gameId}/${player.uid}/${mapId}/${nth}`);
}

/** The report of a battle between any teams, a pair for each fight. A list that names it keeps it (`keepVideo`). */
export function foughtBattle(mapId: string, pairs: readonly (readonly [Team, Team])[], seed: string): BattleInfo {
  const result = pairs.map((pair, i) => {
    const uuid = createHash('md5').update(`${seed}/${i}`).digest('hex');
    const [left, right] = sceneOf(mapId) === BATTLE_SCENE.PVE_SOLO_FORT ? pair : pair.map(withHalos);
    return fight(left, right, uuid, random(`${seed}/${i}`));
  });
  const won = result.filter(({ winTeamId }) => winTeamId === 1).length;
  const winTeamId = won * 2 > result.length ? 1 : 2;
  const userDataArr1 = pairs.map(([{ user }]) => user);
  return { version: 1, mapId, beginTimestamp: Date.now(), winTeamId, result, userDataArr1 };
}
