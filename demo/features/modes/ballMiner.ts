import { sumBy } from 'es-toolkit';
import { HuntEventType as Event } from '@/modes/challenge/hunt/huntRecords';
import { HuntTreasureType as Effect } from '@/modes/challenge/hunt/huntTreasureHelper';
import { int, takes } from '../../args';
import { feature, table } from '../../feature';
import { effectsOf, finishEvent, openEvent } from '../../hunt';
import type { Player } from '../../player';
import { REWARDS } from './hunt';

/*
 * The ball miner, played in the mines of the hunt.
 */

const TARGET = 800;

/** With the player's treasures. */
const targetOf = (player: Player): number =>
  TARGET + sumBy(effectsOf(player), ([kind, points]) => (kind === Effect.Miner ? points : 0));

export default feature({
  routes: {
    // Who comes back with nothing may try again.
    'game.huntHandler.mineralCollection': takes(
      { mapId: int, eventIncId: int, score: int },
      (player, { mapId, eventIncId, score }) => {
        openEvent(player, mapId, eventIncId, Event.Miner);
        if (score === 0) return { rewardArr: [] };
        const share = Math.min(1, score / targetOf(player));
        finishEvent(player, mapId, eventIncId);
        const gathered = REWARDS[Event.Miner].map(({ id, num }) => ({ id, num: Math.ceil(num * share) }));
        return { rewardArr: player.gain(gathered) };
      },
    ),
  },

  tables: {
    ballMinerConfig: table(
      ['id', 'value'],
      [
        ['time_limit', [60]],
        ['claw_shoot_speed', [900]],
      ],
    ),
    ballMinerOre: table(
      ['id', 'name', 'value', 'pull_speed', 'scale', 'move_speed', 'join_speed_min', 'join_speed_max'],
      [
        [1, 'stone', 10, 260, 11_000, 30, 40, 80],
        [2, 'copper', 40, 380, 9_000, 45, 50, 100],
        [3, 'silver', 80, 420, 7_500, 60, 70, 130],
        [4, 'gold', 150, 320, 8_500, 70, 80, 150],
        [5, 'crystal', 250, 600, 5_500, 110, 130, 220],
      ],
    ),
    ballMinerStage: [
      {
        id: 1,
        target_value: TARGET,
        initial_ore: [1, 4, 2, 4, 3, 3, 4, 2, 5, 1],
        join_ore: [1, 3, 2, 4, 3, 3, 4, 2, 5, 1],
      },
    ],
  },

  texts: {
    '9_hunt_124': ['离开后将按当前得分结算，是否离开？', 'Leave now? You get what your score is worth.'],
  },
});
