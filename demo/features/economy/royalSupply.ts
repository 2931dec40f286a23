/*
 * Sells two supplies and gives out what their days bring, in a cycle that follows the days of the
 * server. A record keeps receiveDay, the day up to which all was taken; the route pays the rows
 * after it up to today and moves it on. beginCycle sets it back to 0, and is handed to mailEach
 * along with the cycle and that route.
 */
import { int, takes } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import type { Period } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { mailEach, numbered } from '../../unclaimed';
import { openDay } from '../app/servers';
import { product } from './pay';

/*
 * The two supplies, which give something on every day of a cycle.
 */

const NOT_NOW = 18125;
/**
 * Days run from 0 to 29. Day 0 has no row, so a supply has 29 rows.
 */
const CYCLE = 30;

/** The days of the cycle are those of the server, whenever a supply was bought. */
const today = ({ gameId, present }: Player): number => openDay(gameId, present) % CYCLE;
/**
 * The number changes just when today falls back to 0: server day 29 is in cycle 0, day 30 in cycle
 * 1.
 */
const cycle: Period = { on: (day, { gameId }) => Math.floor(openDay(gameId, day) / CYCLE) };

type Records = Record<string, { id: number; startTime: number; receiveDay: number }>;
const recordsOf = (player: Player): Records => player.data.userData.royalSupplyData as Records;

/**
 * With receiveDay 0, someone who buys on day 12 can claim days 1 to 12 at once.
 */
const bought = (id: number) => (player: Player) =>
  player.changeUser({ royalSupplyData: { [id]: { id, startTime: Date.now(), receiveDay: 0 } } });

const supplies = [3_000, 6_800].map((price, i) => ({
  id: i + 1,
  pay: product({ price, bought: bought(i + 1) }),
  reset_time: CYCLE,
}));

const days = supplies.flatMap(({ id }) =>
  Array.from({ length: CYCLE - 1 }, (_, i) => {
    // Every fifth day is chosen first, then gold for even days and diamonds for odd ones. Supply 2
    // gives 160 diamonds on day 1, 40,000 gold on day 2 and two of item 1103 on day 5.
    const [item, num] = i % 5 === 4 ? [1101 + id, id] : i % 2 ? [GOLD, 20_000 * id] : [DIAMOND, 80 * id];
    return { id, days: i + 1, drop: [{ id: item, num: num }] };
  }),
);

/**
 * Without this, a receiveDay of 29 would leave nothing due in the whole next cycle.
 */
function beginCycle(player: Player): void {
  const anew = Object.keys(recordsOf(player)).map((id) => [id, { receiveDay: 0 }]);
  player.changeUser({ royalSupplyData: Object.fromEntries(anew) });
}

mailEach(cycle, 'game.userHandler.receiveRoyalSupply', numbered('id', supplies), beginCycle);

export default feature({
  sample: (player) => ({
    userData: {
      royalSupplyData: { 1: { id: 1, startTime: Date.now() - 3 * DAY, receiveDay: Math.max(0, today(player) - 2) } },
    },
  }),

  routes: {
    'game.userHandler.receiveRoyalSupply': takes({ id: int }, (player, { id }) => {
      const { receiveDay } = recordsOf(player)[id] ?? refuse(NOT_NOW);
      const last = today(player);
      // With receiveDay 5 on day 8, this finds days 6, 7 and 8, so missed days are made up for. On
      // day 0 and after a claim on the same day it finds none.
      const due = days.filter((row) => row.id === id && row.days > receiveDay && row.days <= last);
      if (due.length === 0) refuse(NOT_NOW);
      player.changeUser({ royalSupplyData: { [id]: { receiveDay: last } } });
      return { rewards: player.gain(due.flatMap(({ drop }) => drop)) };
    }),
  },

  tables: { activitySupplyConfig: supplies, activitySupply: days },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    '10_royalsupply_10001': ['￥{0}购买', 'Buy for ￥{0}'],
    '8_royalSupply_1': ['第{0}天', 'Day {0}'],
  },
});
