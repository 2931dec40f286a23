import { HOUR } from './durations';
import type { Player } from './player';
import { dayStart, refreshDay, refreshMonth, refreshWeek } from './refreshDay';

/*
 * What begins anew with each day, week or season:
 *
 *     const SEASON = season({ since: 5, lasts: 14, pause: 1 });
 *     const raidsOf = keptFor(daily, () => ({ left: 3 }));      // beside the player's record: another day, another one
 *     raidsOf(player).left--;
 *
 *     newDay(player) {                                          // in the player's record
 *       if (hasTurned(player, SEASON)) change(player, into(player.data.snowSecretSeasonData, newSeason(player)));
 *     }
 */

/** Tells which one it is on a refresh day. */
export interface Period {
  on(day: number, player: Player): number;
}

export const daily: Period = { on: (day) => day };
export const weekly: Period = { on: refreshWeek };
export const monthly: Period = { on: refreshMonth };

/** Of what never begins anew. */
export const forever: Period = { on: () => 0 };

/** What the server keeps of a player for that time. */
export function keptFor<T extends object>(period: Period, make: (player: Player) => T): (player: Player) => T {
  const kept = new WeakMap<Player, { nth: number; record: T }>();
  return (player) => {
    const nth = period.on(player.present, player);
    let held = kept.get(player);
    if (held?.nth !== nth) {
      held = { nth, record: make(player) };
      kept.set(player, held);
    }
    return held.record;
  };
}

/** Whether another one has begun since the player's last day; for `newDay`. */
export const hasTurned = (player: Player, period: Period): boolean =>
  period.on(player.day, player) !== period.on(refreshDay(), player);

/** When the present one is over. */
export function endOf(player: Player, { on }: Period): number {
  let next = player.present + 1;
  while (on(next, player) === on(player.present, player)) next++;
  return dayStart(next);
}

/** How much of the present one is over, from 0 to 1, in whole hours: all of it once its results stand. */
export function passed(player: Player, period: Period | Season): number {
  const { startTime, endTime } = 'now' in period ? period.now(player) : spanOf(player, period);
  return Math.min(1, (Math.floor((Date.now() - startTime) / HOUR) * HOUR) / (endTime - startTime));
}

function spanOf(player: Player, period: Period): { startTime: number; endTime: number } {
  let first = player.present;
  while (period.on(first - 1, player) === period.on(player.present, player)) first--;
  return { startTime: dayStart(first), endTime: endOf(player, period) };
}

export interface Season extends Period {
  /** Turns as soon as the results stand. */
  ended: Period;
  now(player: Player): SeasonTimes;
}

interface SeasonTimes {
  /** Another number for each season, also after a restart of the server. */
  id: number;
  startTime: number;
  /** When the results stand; the next one begins after the pause. */
  endTime: number;
  nextTime: number;
}

/** Seasons of so many days. The one in which a player comes first has begun `since` days before, so that it is open. */
export function season({ since = 0, lasts, pause = 0 }: { since?: number; lasts: number; pause?: number }): Season {
  const length = lasts + pause;
  const first = ({ firstDay }: Player): number => firstDay - since;
  const on = (day: number, player: Player): number => Math.floor((day - first(player)) / length);
  return {
    on,
    ended: { on: (day, player) => on(day + pause, player) },
    now(player) {
      const id = first(player) + on(player.present, player) * length;
      return { id, startTime: dayStart(id), endTime: dayStart(id + lasts), nextTime: dayStart(id + length) };
    },
  };
}
