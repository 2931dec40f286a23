import { range } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BATTLE_MODE } from '@/core/BattleGNS';
import { MINUTE } from '../durations';
import { personBy } from '../people';
import type { Player } from '../player';
import { foughtBattle } from './battles';
import { opposite, otherTeam, playerTeams } from './teams';

/*
 * Others attack what players hold, against the line-up that these have saved as defence. A mode says who comes, and what
 * comes of it: once while the player was away, and now and then while he plays.
 *
 *     newDay(player) { …; comeFor(player); },
 *     entered: nowAndThen(comeFor),
 */

const PAUSE = 15 * MINUTE;

export const nowAndThen =
  (come: (player: Player) => void) =>
  (player: Player): void =>
    player.whileOnline(PAUSE, () => come(player));

/** The attacker stands at the left: team 1 has won if the player is beaten. */
export function raid(player: Player, mapId: string, attacker: number, queues = 1): BattleInfo {
  const enemy = personBy(player, attacker)!;
  const defence = playerTeams(player, Number.parseInt(mapId, 10), BATTLE_MODE.DEFENSE);
  const pairs = range(queues).map((queue) => {
    return [otherTeam(enemy, queue), opposite(defence[queue % defence.length]!)] as const;
  });
  return foughtBattle(mapId, pairs, `${player.userId}/${mapId}/${attacker}/${Date.now()}`);
}
