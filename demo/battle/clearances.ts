import { minBy, uniq } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { Clearance } from '@/battle/clearanceVideo';
import { HOUR, MINUTE } from '../durations';
import { OTHERS } from '../others';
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

const modes = new Map<number, (id: number) => Stage | undefined>();
const known = new Map<string, Others[]>();
const own = keptFor(forever, () => new Map<string, Cleared[]>());

/** They have cleared whatever others have. */
export const CLEARERS = OTHERS.slice(0, 3);

/**
 * Lets others have cleared the stages of a scene, so that their battles can be watched; none where nobody has been:
 *
 *     clearedByOthers(17, (bossId) => [`17_${bossId}`, npcGroup(60, 2)]);
 */
export function clearedByOthers(scene: number, stageOf: (id: number) => Stage | undefined): void {
  modes.set(scene, stageOf);
}

/** The others were there before the player came. */
export function clearancesOf(player: Player, scene: number, id: number): Cleared[] {
  const began = dayStart(player.firstDay);
  const others = othersOn(scene, id).map((one, i) => {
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

function othersOn(scene: number, id: number): Others[] {
  const stage = modes.get(scene)?.(id);
  if (!stage) return [];
  const key = stage.join('/');
  const list = known.get(key) ?? CLEARERS.map((_, i) => clear(stage, i));
  known.set(key, list);
  return list;
}

/** The player comes back stronger until the stage is won. */
function clear([mapId, enemies]: Stage, nth: number): Others {
  const user = { ...CLEARERS[nth] };
  for (let tries = 0; ; tries++) {
    const report = foughtBattle(mapId, [[otherTeam(user), npcTeam(enemies)]], `${mapId}/${nth}/${tries}`);
    if (report.winTeamId === 1 || tries === 20) {
      const { userId, combat } = user;
      return { userId, battleUuid: keepVideo(report), combatArr: [combat], rounds: roundsOf(report) };
    }
    user.combat = Math.round(user.combat * 1.2);
  }
}
