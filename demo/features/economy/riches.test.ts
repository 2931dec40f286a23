/*
 * Plays the routes that hand out goods on a clock set by hand, and checks what they bring and that
 * no running time is lost. One test simulates two weeks: collect takes all that is offered, trade
 * turns it into gold, and the two gains are compared. The others collect at short intervals or
 * speed production up, and look for refusals or count one item.
 */
import { sumBy } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from '../../args';
import { random } from '../../art/draw/random';
import { DAY, MINUTE } from '../../durations';
import { type Body, Refusal } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';
import { routes, turnDay, World } from '../../world';
import { activityArgs } from '../activities/activities';

/** Sends a request until it is refused. */
function exhaust(player: Player, route: string, body: Body = {}): void {
  // A refusal is the one expected way out of the loop, so the route must refuse at some point or
  // the test hangs.
  try {
    for (;;) answer(routes.get(`game.${route}`)!, player, { ...body });
  } catch (error) {
    // Other errors are real failures and have to reach the test.
    if (!(error instanceof Refusal)) throw error;
  }
}

function collect(player: Player): void {
  exhaust(player, 'workShopHandler.receive');
  exhaust(player, 'fortHandler.sweep', { pveType: 1 });
  for (const mode of ['cracks', 'thunderSpace']) exhaust(player, `${mode}Handler.sweep`);
  for (const type of [1, 2, 3, 4]) exhaust(player, 'annihilationBattleHandler.sweep', { type });
  for (const id of [1, 2]) exhaust(player, 'luckyDrawHandler.operation', { id, num: 1 });
}

/** Combat records become festival coins, and these gold. */
const OFFERS: Partial<Record<ActivityType, Body[]>> = {
  [ActivityType.abounty]: [
    { mode: 3, mode3Args: { exchangeId: 8, exchangeNum: 2 } },
    { mode: 3, mode3Args: { exchangeId: 7, exchangeNum: 50_000 } },
  ],
  [ActivityType.exchangeActivity]: [{ orderId: 5, num: 1 }],
};

/** Makes money of all that was collected, units included. */
function trade(player: Player, kept: readonly string[]): void {
  for (const { type, activityId } of activityArgs()) {
    for (const offer of OFFERS[type] ?? [])
      exhaust(player, 'activityHandler.handle', { type, args: { activityId, ...offer } });
  }
  // Units the player began with stay out, or their worth would count as bought.
  const units = Object.keys(player.data.bagData.heroMap).filter((unit) => !kept.includes(unit));
  const all = { itemArr: [], heroIdAliasArr: units, reinforceIdAliasArr: [] };
  exhaust(player, 'newWorldHandler.recovery', all);
}

test('what stations and sweeps bring beside gold is worth less than that, and no diamonds', () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 8), toFake: ['Date'] });
  // The fixed seed and start time keep luck and clock the same from run to run.
  vi.spyOn(Math, 'random').mockImplementation(random('riches'));
  const player = new World().player('demo');
  const own = Object.keys(player.data.bagData.heroMap);
  // What the sample player has already is no part of it.
  collect(player);
  trade(player, own);
  const days = Array.from({ length: 14 }, () => {
    // The clock goes first, so that turnDay finds the new day.
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
    const before = player.count(GOLD);
    collect(player);
    // Taken between collect and trade to tell the two gains apart: 1,000 gold before, 1,600 here
    // and 2,000 at the end make 600 found and 400 bought.
    const [gold, diamonds] = [player.count(GOLD), player.count(DIAMOND)];
    trade(player, own);
    return { found: gold - before, bought: player.count(GOLD) - gold, diamonds: player.count(DIAMOND) - diamonds };
  });
  // The sums over all 14 days are compared; a single day may go the other way.
  expect(sumBy(days, ({ bought }) => bought)).toBeLessThan(sumBy(days, ({ found }) => found));
  expect(sumBy(days, ({ diamonds }) => diamonds)).toBe(0);
});

test.each(['workShopHandler.receive', 'pvpMineHandler.getHookReward'])(
  '%s leaves what is shorter than an interval for the next time',
  (route) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    const player = new World().player('demo');
    // A point in the mine would pay each time.
    player.changeUser({ pvpMineData: { mineLayer: 0 } });
    const collect = () => answer(routes.get(`game.${route}`)!, player, {});
    collect();
    // If an interval took 10 minutes, 19 would pay one and leave 9; with the next 9 that makes 18,
    // enough for another. Were the rest dropped, 9 alone would be refused.
    for (const minutes of [19, 9]) {
      vi.setSystemTime(Date.now() + minutes * MINUTE);
      expect(collect).not.toThrow();
    }
  },
);

const PERMIT = 29_905;

test('what stations bring with each hour comes in full to those who collect more often', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('newcomer');
  const before = player.count(PERMIT);
  // 24 collections half an hour apart make 12 hours, and so 12 items at one an hour. A route that
  // dropped the half hour each time would bring none.
  for (let i = 0; i < 24; i++) {
    vi.setSystemTime(Date.now() + 30 * MINUTE);
    answer(routes.get('game.workShopHandler.receive')!, player, {});
  }
  expect(player.count(PERMIT) - before).toBeGreaterThanOrEqual(12);
});

test('a speed-up brings what the event for production adds in that time, too', () => {
  const player = new World().player('newcomer');
  const before = player.count(PERMIT);
  answer(routes.get('game.workShopHandler.quicken')!, player, {});
  expect(player.count(PERMIT) - before).toBeGreaterThanOrEqual(2);
});
