import { groupBy, range } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import type { RankType } from '@/rankings/rankTypes';
import type { Row } from './feature';
import { sendMail } from './features/social/mail';
import type { Period } from './periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from './player';
import { placeIn } from './rankings';
import { refreshDay } from './refreshDay';

/*
 * What places in a ranking bring when a day, a week or a season ends. It comes by mail, from the rows that the client
 * shows:
 *
 *     prizes(RankType.mine, 'rank_mine', daily, BANDS, 'daily_items');
 *
 * Places that last longer pay each time, whether the player comes or not:
 *
 *     prizes(RankType.topArenaLocal, 'arenaTop_local', weekly, BANDS, 'reward', SEASON);
 */

interface Prizes {
  placeOf(player: Player): number;
  /** The text key of what was ranked. */
  name: string;
  period: Period;
  bands: readonly Row[];
  /** Their column with the rewards. */
  items: string;
  /** How long a place lasts without anything done for it. */
  lasts: Period;
}

const all: Prizes[] = [];

/** Without a ranking of that type, something tells the player's place. */
export function prizes(
  ranking: RankType | ((player: Player) => number),
  name: string,
  period: Period,
  bands: readonly Row[],
  items = 'reward',
  lasts = period,
): void {
  const placeOf = typeof ranking === 'function' ? ranking : (player: Player) => placeIn(ranking, player);
  all.push({ placeOf, name, period, bands, items, lasts });
}

/** The mails that name a ranking and a place, or only what something is for. */
const [FOR_PLACE, FOR_PART] = [17, 18];

/** Rows for places that bring the same: each begins with one of `firsts`, the last one ends with `last`, or never (0). */
export const byPlace = <T extends object>(firsts: readonly number[], last: number, more: (i: number) => T) =>
  firsts.map((min_rank, i) => ({ min_rank, max_rank: (firsts[i + 1] ?? last + 1) - 1, ...more(i) }));

/** The usual ones, with the rewards in that column. */
export const bandsOf = (items: string): Row[] =>
  byPlace([1, 2, 3, 4, 11, 51], 0, (i) => ({
    [items]: [
      { id: DIAMOND, num: 600 - 100 * i },
      { id: GOLD, num: 90_000 - 14_000 * i },
    ],
  }));

export function rewardFor(place: number, bands: readonly Row[], items = 'reward'): ItemAmount[] | undefined {
  const band = bands.findLast(({ min_rank, max_rank }) => {
    return place >= Number(min_rank) && place <= (Number(max_rank) || Number.POSITIVE_INFINITY);
  });
  return band?.[items] as ItemAmount[] | undefined;
}

export function payPlace(player: Player, name: string, place: number, reward: ItemAmount[] | undefined): void {
  if (place && reward) sendMail(player, { format: FOR_PLACE, params: [name, place], reward });
}

export const payPart = (player: Player, name: string, reward: ItemAmount[]): void =>
  sendMail(player, { format: FOR_PART, params: [name], reward });

/** Pays for all that has ended since the player's last day. */
export function payPrizes(player: Player): void {
  for (const day of range(player.day, refreshDay())) {
    // What is kept for a day or a week is that of each in turn.
    player.present = day;
    payDay(player, day);
  }
}

/** One mail brings all for a place. */
function payDay(player: Player, day: number): void {
  const reached = all
    .filter(({ period, lasts }) => {
      const isOver = period.on(day, player) !== period.on(day + 1, player);
      return isOver && lasts.on(day, player) === lasts.on(player.day, player);
    })
    .map((prize) => ({ ...prize, place: prize.placeOf(player) }));
  for (const alike of Object.values(groupBy(reached, ({ name, place }) => `${name}/${place}`))) {
    const { name, place } = alike[0];
    const reward = joinEqual(alike.flatMap(({ bands, items }) => rewardFor(place, bands, items) ?? []));
    if (reward.length > 0) payPlace(player, name, place, reward);
  }
}
