import { range } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BATTLE_MODE } from '@/core/BattleGNS';
import { MINUTE } from '../durations';
import { combatNow } from '../features/app/account';
import { personBy } from '../people';
import type { Player } from '../player';
import { dayStart, refreshDay } from '../refreshDay';
import { foughtBattle } from './battles';
import { opposite, otherTeam, playerTeams } from './teams';

/*
 * Others attack what players hold, against the line-up that these have saved as defence: as often while the player is
 * away as while he plays. A mode says who comes, and what comes of it:
 *
 *     const raids = raidsBy((player, dares, at) => { …; return raid(player, mapId, attacker, at); });
 *
 *     newDay(player) { raids.catchUp(player); … },
 *     entered: raids.nowAndThen,
 */

const A_DAY = 2;
const PAUSE = 15 * MINUTE;
/** Whoever stays away for longer is left alone. */
const MOST_DAYS = 7;

/** Nobody comes who doesn't `dare` to. The time lies back if the player was away. */
type Come = (player: Player, dares: (userId: number) => boolean, at: number) => BattleInfo | undefined;

/** Whoever has less than half of the player's power leaves him alone. */
export const isMatchFor = (player: Player, userId: number): boolean =>
  2 * personBy(player, userId)!.combat >= combatNow(player);

export function raidsBy(come: Come) {
  const known = new WeakMap<Player, { day: number; left: number; losers: Set<number> }>();

  function raidsOf(player: Player, day: number) {
    const held = known.get(player);
    if (held?.day === day) return held;
    const anew = { day, left: A_DAY, losers: new Set<number>() };
    known.set(player, anew);
    return anew;
  }

  function comeOn(player: Player, day: number, at: number): void {
    const raids = raidsOf(player, day);
    if (raids.left === 0) return;
    raids.left--;
    // Nor does anybody come again who has lost that day.
    const battle = come(player, (userId) => isMatchFor(player, userId) && !raids.losers.has(userId), at);
    if (battle?.winTeamId === 2) raids.losers.add(battle.userDataArr1![0].userId!);
  }

  return {
    nowAndThen: (player: Player): void => player.whileOnline(PAUSE, () => comeOn(player, player.day, Date.now())),

    /** Brings those who haven't come by the end of the player's last day, and of each day since, as long as he was away. */
    catchUp(player: Player, dayEnds?: (at: number) => void): void {
      for (let day = player.day; day < refreshDay(); day++) {
        const end = dayStart(day + 1);
        const due = day < player.day + MOST_DAYS ? raidsOf(player, day).left : 0;
        const times = range(due, 0, -1).map((left) => end - left * PAUSE);
        for (const at of times.filter((time) => time > player.lastThere)) comeOn(player, day, at);
        dayEnds?.(end);
      }
    },
  };
}

/** The attacker stands at the left: team 1 has won if the player is beaten. */
export function raid(player: Player, mapId: string, attacker: number, at: number, queues = 1): BattleInfo {
  const enemy = personBy(player, attacker)!;
  const defence = playerTeams(player, Number.parseInt(mapId, 10), BATTLE_MODE.DEFENSE);
  const pairs = range(queues).map((queue) => {
    return [otherTeam(enemy, queue), opposite(defence[queue % defence.length])] as const;
  });
  return foughtBattle(mapId, pairs, `${player.userId}/${mapId}/${attacker}/${at}`);
}
