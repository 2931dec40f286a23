import { minBy, uniq } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { Clearance } from '@/battle/clearanceVideo';
import { HOUR, MINUTE } from '../durations';
import { OTHERS, PLAYERS } from '../others';
import { forever, keptFor } from '../periods';
import type { Player } from '../player';
import { dayStart } from '../refreshDay';
import { foughtBattle } from './battles';
import { teamPower } from './power';
import { npcTeam, otherTeam, playerTeams } from './teams';
import { keepVideo } from './videos';

/** A stage as the mode fights it: the battle's map id and the group of enemies. */
type Stage = readonly [mapId: string, enemies: number];

interface Cleared extends Clearance {
  rounds: number;
}
type Others = Omit<Cleared, 'createTime'>;

/** What players are told of a stage: the fewest rounds, who was first, and the least power. */
export const FEATS = [
  ({ rounds }: Cleared) => rounds,
  ({ createTime }: Cleared) => createTime,
  ({ combatArr }: Cleared) => combatArr[0],
];

interface Mode {
  stageOf(id: number): Stage | undefined;
  isLocal: boolean;
}

const modes = new Map<number, Mode>();
const known = new Map<string, Others[]>();
const own = keptFor(forever, () => new Map<string, Cleared[]>());

/** They have cleared whatever others have. */
export const CLEARERS = OTHERS.slice(0, 3);

/**
 * Lets others have cleared the stages of a scene, so that their battles can be watched; none where nobody has been:
 *
 *     clearedByOthers(17, (bossId) => [`17_${bossId}`, npcGroup(60, 2)]);
 *
 * Where a server is among itself, they are of the player's, as long as anybody there is strong enough.
 */
export function clearedByOthers(scene: number, stageOf: Mode['stageOf'], isLocal = false): void {
  modes.set(scene, { stageOf, isLocal });
}

/** The others were there before the player came. */
export function clearancesOf(player: Player, scene: number, id: number): Cleared[] {
  const began = dayStart(player.firstDay);
  const others = othersOn(player, scene, id).map((one, i) => {
    return { ...one, createTime: began - (i + 2) * HOUR + (id % 60) * MINUTE };
  });
  return [...others, ...(own(player).get(`${scene}_${id}`) ?? [])];
}

/** Of the player's victories over a stage those are kept that are the best in something. */
export function noteClearance(player: Player, scene: number, id: number, report: BattleInfo): void {
  const combatArr = [teamPower(player, playerTeams(player, scene)[0])];
  const cleared = { userId: player.userId, battleUuid: keepVideo(report), combatArr, createTime: Date.now() };
  const key = `${scene}_${id}`;
  const all = [...(own(player).get(key) ?? []), { ...cleared, rounds: roundsOf(report) }];
  own(player).set(key, uniq(FEATS.map((figure) => minBy(all, figure)!)));
}

const roundsOf = ({ result }: BattleInfo): number => result.at(-1)!.round;

function othersOn({ gameId }: Player, scene: number, id: number): Others[] {
  const { stageOf, isLocal = false } = modes.get(scene) ?? {};
  const stage = stageOf?.(id);
  if (!stage) return [];
  const key = [...stage, isLocal && gameId].join('/');
  const list = known.get(key) ?? (isLocal ? clearedAt(gameId, stage) : clearedBy(CLEARERS, stage));
  known.set(key, list);
  return list;
}

const clearedBy = (clearers: typeof CLEARERS, stage: Stage): Others[] => clearers.map((one, i) => clear(stage, one, i));

function clearedAt(gameId: string, stage: Stage): Others[] {
  const mates = PLAYERS.filter((one) => one.gameId === Number(gameId)).slice(0, CLEARERS.length);
  const able = clearedBy(mates, stage).filter(({ combatArr: [combat] }, i) => combat === mates[i].combat);
  return able.length > 0 ? able : clearedBy(CLEARERS, stage);
}

/** The player comes back stronger until the stage is won. */
function clear([mapId, enemies]: Stage, clearer: (typeof CLEARERS)[number], nth: number): Others {
  const user = { ...clearer };
  for (let tries = 0; ; tries++) {
    const report = foughtBattle(mapId, [[otherTeam(user), npcTeam(enemies)]], `${mapId}/${nth}/${tries}`);
    if (report.winTeamId === 1 || tries === 20) {
      const { userId, combat } = user;
      return { userId, battleUuid: keepVideo(report), combatArr: [combat], rounds: roundsOf(report) };
    }
    user.combat = Math.round(user.combat * 1.2);
  }
}
