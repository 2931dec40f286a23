/*
 * Checks that what was earned or paid for and not claimed reaches players by mail after days away.
 * The tests prepare players on a fixed evening, move the clock and call turnDay, which claims in
 * the player's place what has ended; settle then sends what was gathered as one mail. Some tests
 * read that mail, others spy on broughtBy or changeUser to see the claims one by one. Asking for a
 * reward really claims it, so a player who has been asked can't serve as one who claimed nothing,
 * and new ones are made.
 */
import { isEqual, sortBy, sumBy } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { joinEqual } from '@/bag/ItemAmount';
import { type ActivityInfo, ActivityTag, ActivityType } from '@/timed/activityTypes';
import { answer } from './args';
import { Deed, tell } from './deeds';
import battlePasses from './features/economy/battlePasses';
import privileges from './features/economy/privileges';
import royalSupply from './features/economy/royalSupply';
import { UNCLAIMED } from './features/social/mail';
import { DIAMOND, GOLD, type ItemAmount, Player } from './player';
import { newCustomer, type Request, succeeds, tryAll } from './requests';
import { useDemo } from './testing';
import { routes, settle, turnDay, World } from './world';

/*
 * Nothing is lost that a player has reached or paid for. One of them does much and claims nothing: later each reward can
 * still be claimed, or has come by mail.
 */

/** What brings something for nothing, but no reward that waits; by the words for it. */
const OTHERS = {
  'is for those who come on the day': `
    arenaLevelHandler.salvo pveEliteHandler.rankClick userHandler.weekendGiftReceive`,
  'has yet to be played for': `
    annihilationBattleHandler.sweep guildHandler.sweep huntHandler.mineralCollection pvpIngHandler.challengeAndSettlement
    tradeHandler.move`,
  'comes with more: days that were paid for, levels by points that nobody had claimed': 'activityPass weekGift',
  'comes in a mail of its own': 'huntHandler.getHookReward',
  'takes long to refuse, and has no end': 'rankHandler.rankReward shipHandler.upgradeShip',
};

/** An hour before a week and a month begin. */
const EVENING = Date.UTC(2026, 4, 31, 20);
const DAY = 86_400_000;
/** So often each deed is done. */
const BUSY = 300;
/** What has succeeded so often without a reward brings none. */
const IN_VAIN = 20;

await useDemo();

function newPlayer(): Player {
  vi.setSystemTime(EVENING);
  const player = newCustomer();
  // Login is left out because the world tells it itself, for each player it creates and each day
  // it turns. The check for numbers drops the names that a numeric enum also holds as values.
  const deeds = Object.values(Deed).filter((deed) => typeof deed === 'number' && deed !== Deed.login) as Deed[];
  for (const deed of deeds) tell(player, deed, BUSY);
  settle(player);
  return player;
}

/**
 * Drops all fields but id and num and orders by id, so that isEqual finds two rewards equal
 * whatever order their items came in.
 */
const sorted = (items: readonly ItemAmount[]): ItemAmount[] =>
  sortBy(joinEqual(items.map(({ id, num }) => ({ id, num }))), ['id']);

/** What it brings for nothing, or `undefined` if it is refused. */
function rewardOf(player: Player, request: Request): ItemAmount[] | undefined {
  // The method is replaced on this one player while the request runs. The real one is still
  // called, so a request that can't be paid for is refused as usual.
  const before = player.spend;
  let isDone = false;
  let isFree = true;
  player.spend = (items) => {
    // Once something has cost more than 0 this stays false, whatever is spent later. Spending an
    // empty list counts as free.
    isFree &&= items.every(({ num }) => num === 0);
    before.call(player, items);
  };
  const brought = player.broughtBy(() => {
    isDone = succeeds(player, request);
  });
  player.spend = before;
  // Three outcomes: undefined for a refusal, an empty list for a success that cost something or
  // brought nothing, and the items for a free reward.
  return isDone ? (isFree ? sorted(brought) : []) : undefined;
}

/** All rewards that wait for the player, as far as the stand-in can be asked for them. */
function findRewards(player: Player): Request[] {
  // Some of the texts have no space at their ends, so without the joining space two names would
  // run together and match nothing.
  const others = Object.values(OTHERS).join(' ').split(/\s+/);
  const inVain: Record<string, number> = {};
  const isReward = (request: Request): boolean => {
    const { name } = request;
    if (others.includes(name) || inVain[name] === IN_VAIN) return false;
    const reward = rewardOf(player, request);
    // Only successes without a free reward count, not refusals. After 20 of them the name isn't
    // tried any more, whatever its arguments.
    if (reward?.length === 0) inVain[name] = (inVain[name] ?? 0) + 1;
    return Boolean(reward?.length);
  };
  return [...tryAll(player, isReward)].flat();
}

test('rewards that can’t be claimed any more have come by mail', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const found = findRewards(newPlayer());
  const claimer = newPlayer();
  // The search has already claimed these rewards from its own player, so their contents are
  // measured on a second one prepared alike. What is refused there gets an empty list and is
  // passed over below.
  const waiting = found.map((request) => ({ request, reward: rewardOf(claimer, request) ?? [] }));
  const lostAfter = (days: number): string[] => {
    const player = newPlayer();
    // Spied on only now, so that the results hold the claims of turnDay and none from preparing
    // the player.
    const claims = vi.spyOn(Player.prototype, 'broughtBy');
    vi.setSystemTime(EVENING + days * DAY);
    turnDay(player);
    // Each claim is a result of its own here, before all are joined into one mail. Refused claims
    // end with a throw and are left out.
    const mailed = claims.mock.results.flatMap(({ type, value }) => (type === 'return' ? [sorted(value)] : []));
    // rewardOf calls broughtBy as well, so the spy has to be gone before the rewards are tried
    // below.
    claims.mockRestore();
    return waiting.flatMap(({ request, reward }) => {
      if (reward.length === 0 || rewardOf(player, request)?.length) return [];
      const i = mailed.findIndex((one) => isEqual(one, reward));
      // One mailed reward makes up for one request only: two requests that bring the same need two
      // entries.
      if (i >= 0) mailed.splice(i, 1);
      return i < 0 ? [request.name] : [];
    });
  };
  expect([...new Set([1, 7, 40].flatMap(lostAfter))]).toEqual([]);
});

test('the days of a card come by mail to those who have paid for them, and to nobody else', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  // Two worlds, because the same account in one world would be the same player.
  const [owner, other] = [new World().player('newcomer'), new World().player('newcomer')];
  const list = answer(routes.get('game.activityHandler.getList')!, owner, {}) as { activityList: ActivityInfo[] };
  const { dataList } = list.activityList.find(({ type }) => type === ActivityType.weekGift)!;
  const { bossType: payId, sevenDay } = dataList as ActivityInfo<ActivityType.weekGift>['dataList'];
  expect(succeeds(owner, { route: 'game.payHandler.pay', body: { payId, ext: {} } })).toBe(true);
  vi.setSystemTime(EVENING + 20 * DAY);
  // Everybody gets gold and diamonds.
  const days = joinEqual(sevenDay.flatMap(({ reward }) => reward)).filter(({ id }) => id !== GOLD && id !== DIAMOND);
  const missing = [owner, other].map((player) => {
    turnDay(player);
    // turnDay only gathers the claims; the mail is sent by settle, so without this call there
    // would be nothing to find.
    settle(player);
    const mailed = player.data.mails.flatMap(({ format, reward = [] }) => (format === UNCLAIMED ? reward : []));
    // More than the card's share is accepted, since other rewards in the same mail can hold the
    // same item.
    return days.filter(({ id, num }) => !mailed.some((one) => one.id === id && one.num >= num));
  });
  // The owner misses nothing, while the other player misses all of the card's items.
  expect(missing).toEqual([[], days]);
});

test('what was paid for in advance comes for each day or cycle, also while its owner is away', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const [tickets, modules] = [3, 9].map(
    (own) => privileges.tables!.chargePrivilege2.find(({ id }) => id === own)!.data,
  );
  const supply = royalSupply.tables!.activitySupplyConfig[1].pay;
  const [ofTickets, ofModules, ofSupply] = [tickets, modules, supply].map((payId) => {
    // The previous purchase has left the clock 60 days ahead, so each one starts from the evening
    // again.
    vi.setSystemTime(EVENING);
    const player = new World().player('newcomer');
    succeeds(player, { route: 'game.payHandler.pay', body: { payId, ext: {} } });
    vi.setSystemTime(EVENING + 60 * DAY);
    turnDay(player);
    settle(player);
    const rewards = player.data.mails.flatMap(({ format, reward = [] }) => (format === UNCLAIMED ? reward : []));
    return (item: number) => sumBy(rewards, ({ id, num }) => (id === item ? num : 0));
  });
  // Both players were away equally long, so the difference takes out what comes by mail without
  // the purchase in question.
  expect(ofTickets(1102) - ofSupply(1102)).toBe(30);
  expect(ofModules(10_863)).toBe(30);
  // Two cycles, each with five gifts of two.
  expect(ofSupply(1103) - ofTickets(1103)).toBe(20);
});

test('a pass that ends within a week brings the experience of that week, too', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  const { unlock_param_1 } = battlePasses.tables!.passConfig.find(({ id }) => id === 'CracksPass')!;
  const [payId] = unlock_param_1 as number[];
  succeeds(player, { route: 'game.payHandler.pay', body: { payId, ext: {} } });
  // Begins after the payment, so that what the purchase itself brings isn't taken for a reward of
  // the pass.
  const claims = vi.spyOn(Player.prototype, 'broughtBy');
  vi.setSystemTime(EVENING + 28 * DAY);
  turnDay(player);
  const brought = claims.mock.results.flatMap(({ value = [] }) => value as ItemAmount[]);
  claims.mockRestore();
  // Only the fifth level brings as many diamonds.
  expect(brought).toContainEqual({ id: 3, num: 90 });
});

test('events for a unit’s stars bring what the chosen one has earned there, or else the best one', () => {
  // Builds the keys of the events in activityData: a type 12 with a tag 3 would give '12-1203'.
  const events = [
    [ActivityType.activityUpStarGift, ActivityTag.springOuting],
    [ActivityType.upStarGift2, ActivityTag.nationalDay],
  ].map(([type, tag]) => `${type}-${type * 100 + tag}`);
  const claimedWith = (heroId: number) => {
    vi.setSystemTime(EVENING);
    const player = new World().player('newcomer');
    const activityData = Object.fromEntries(events.map((event) => [event, { heroId }]));
    player.changeUser({ heroStarMap: { 20405: 4, 21401: 5 }, activityData });
    // The stars and the choice are set before the spy begins, so only changes made by turnDay are
    // recorded.
    const changes = vi.spyOn(player, 'changeUser');
    vi.setSystemTime(EVENING + 14 * DAY);
    turnDay(player);
    const told = changes.mock.calls.map(([delta]) => delta.activityData as Record<string, Record<string, number[]>>);
    // Takes the last entry of the list in each change, so [4] followed by [4, 5] gives 4 and 5.
    // Changes that don't touch the event add nothing.
    return events.map((event) =>
      told.flatMap((all) => (all?.[event]?.exchangeArr ?? all?.[event]?.freeExchangeArr)?.at(-1) ?? []),
    );
  };
  vi.useFakeTimers({ toFake: ['Date'] });
  expect(claimedWith(20405)).toEqual([[4], [4]]);
  // With 0 no unit is chosen, so the one with five stars counts and reaches both 4 and 5; the
  // chosen one above has four and stops at 4.
  expect(claimedWith(0)).toEqual([
    [4, 5],
    [4, 5],
  ]);
});
