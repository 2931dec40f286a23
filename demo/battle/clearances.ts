import type { Clearance } from '@/battle/clearanceVideo';
import { HOUR, MINUTE } from '../durations';
import { OTHERS } from '../others';
import { foughtBattle } from './battles';
import { npcTeam, otherTeam } from './teams';
import { keepVideo } from './videos';

/** A stage as the mode fights it: the battle's map id and the group of enemies. */
type Stage = readonly [mapId: string, enemies: number];

interface Cleared extends Clearance {
  rounds: number;
}

const modes = new Map<number, (id: number) => Stage>();
const known = new Map<string, Cleared[]>();

/**
 * Lets others have cleared the stages of a scene, so that their battles can be watched:
 *
 *     clearedByOthers(17, (bossId) => [`17_${bossId}`, npcGroup(60, 2)]);
 */
export function clearedByOthers(scene: number, stageOf: (id: number) => Stage): void {
  modes.set(scene, stageOf);
}

const CLEARERS = 3;

export function clearancesOf(scene: number, id: number): Cleared[] {
  const stage = modes.get(scene)?.(id);
  if (!stage) return [];
  const key = stage.join('/');
  const list = known.get(key) ?? OTHERS.slice(0, CLEARERS).map((_, i) => clear(stage, id, i));
  known.set(key, list);
  return list;
}

/** The player comes back stronger until the stage is won; higher ones later than those before them. */
function clear([mapId, enemies]: Stage, id: number, nth: number): Cleared {
  const user = { ...OTHERS[nth]! };
  for (let tries = 0; ; tries++) {
    const report = foughtBattle(mapId, [[otherTeam(user), npcTeam(enemies)]], `${mapId}/${nth}/${tries}`);
    if (report.winTeamId === 1 || tries === 20) {
      const createTime = Date.now() - (nth + 2) * HOUR + (id % 60) * MINUTE;
      const rounds = report.result.at(-1)!.round;
      return { userId: user.userId, battleUuid: keepVideo(report), combatArr: [user.combat], createTime, rounds };
    }
    user.combat = Math.round(user.combat * 1.2);
  }
}
