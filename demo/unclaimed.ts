import { partition, range } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import { type Handler, serve } from './args';
import { type Body, Refusal } from './feature';
import { sendMail, UNCLAIMED } from './features/social/mail';
import type { Period } from './periods';
import type { ItemAmount, Player } from './player';
import { dayStart, refreshDay } from './refreshDay';

/*
 * What players have reached and not claimed when its time ends comes by mail, all in one. Whoever gives such rewards says
 * until when they can be claimed, and what the client sends for them; those that can't be claimed are passed over:
 *
 *     mailUnclaimed(SEASON, 'game.arenaHandler.danLevelReward', numbered('id', dans));
 */

interface Claims {
  period: Period;
  route: string;
  bodies: readonly Body[];
  /** For what days bring by themselves: whether players get it by mail, and then also that of days on which they don't come. */
  isOwed?: (player: Player) => boolean;
  /** Has the same come again in the next period. */
  renew?: (player: Player) => void;
}

const all: Claims[] = [];

export const mailUnclaimed = (
  period: Period,
  route: string,
  bodies: readonly Body[] = [{}],
  isOwed?: Claims['isOwed'],
): void => void all.push({ period, route, bodies, isOwed });

/** For what players have paid for in advance and get in each period: also in those in which they don't come. */
export const mailEach = (
  period: Period,
  route: string,
  bodies: readonly Body[],
  renew: NonNullable<Claims['renew']>,
): void => void all.push({ period, route, bodies, renew });

/** For what goes by its place in a list, from 1. */
export const numbered = (name: string, list: readonly unknown[], more: Body = {}): Body[] =>
  list.map((_, i) => ({ ...more, [name]: i + 1 }));

/** Points, which count as soon as they are earned instead of waiting in the mail. */
export const countAtOnce = new Set<number>();

const kept = new WeakMap<Player, { reward: ItemAmount[]; createTime: number }>();

/** Claims something in the player's place, for the next mail. */
export function claimFor(player: Player, claim: () => void): void {
  try {
    const [points, reward] = partition(player.broughtBy(claim), ({ id }) => countAtOnce.has(id));
    if (points.length > 0) player.gain(points);
    // What has ended with a day came then.
    const createTime = player.day < refreshDay() ? dayStart() : Date.now();
    kept.set(player, { reward: [...(kept.get(player)?.reward ?? []), ...reward], createTime });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}

/** Runs before the new day begins, so that the records are still those of the period. */
export function claimEnded(player: Player, routes: ReadonlyMap<string, Handler>): void {
  const away = range(player.day, refreshDay());
  for (const { period, route, bodies, isOwed, renew } of all) {
    const lastDays = away.filter((day) => period.on(day, player) !== period.on(day + 1, player));
    if (lastDays.length === 0 || isOwed?.(player) === false) continue;
    for (const day of renew ? lastDays : [isOwed ? lastDays[0] : player.day]) {
      player.present = day;
      for (const body of bodies) claimFor(player, () => serve(routes.get(route)!, player, body));
      renew?.(player);
    }
  }
}

export function mailClaimed(player: Player): void {
  const { reward = [], createTime } = kept.get(player) ?? {};
  kept.delete(player);
  if (reward.length > 0) sendMail(player, { format: UNCLAIMED, reward: joinEqual(reward), createTime });
}
