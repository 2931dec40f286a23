import type { RankType } from '@/rankings/rankTypes';
import type { Row } from './feature';
import { sendMail } from './features/social/mail';
import { hasTurned, type Period } from './periods';
import type { ItemAmount, Player } from './player';
import { placeIn } from './rankings';

/*
 * What places in a ranking bring when a day, a week or a season ends. It comes by mail, from the rows that the client
 * shows:
 *
 *     prizes(RankType.mine, 'rank_mine', daily, BANDS, 'daily_items');
 */

interface Prizes {
  place(player: Player): number;
  /** The text key of what was ranked. */
  name: string;
  period: Period;
  bands: readonly Row[];
  /** Their column with the rewards. */
  items: string;
}

const all: Prizes[] = [];

/** Without a ranking of that type, something tells the player's place. */
export function prizes(
  ranking: RankType | ((player: Player) => number),
  name: string,
  period: Period,
  bands: readonly Row[],
  items = 'reward',
): void {
  const place = typeof ranking === 'function' ? ranking : (player: Player) => placeIn(ranking, player);
  all.push({ place, name, period, bands, items });
}

/** The mail that names a ranking and a place. */
const MAIL = 17;

/** Pays for what has ended since the player's last day, by the places of that day. */
export function payPrizes(player: Player): void {
  for (const { place, name, period, bands, items } of all) {
    const reached = hasTurned(player, period) ? place(player) : 0;
    const band = bands.findLast(({ min_rank, max_rank }) => {
      return reached >= Number(min_rank) && reached <= (Number(max_rank) || Number.POSITIVE_INFINITY);
    });
    if (!reached || !band) continue;
    const reward = band[items] as unknown as ItemAmount[];
    sendMail(player, { format: MAIL, params: [name, reached], reward });
  }
}
