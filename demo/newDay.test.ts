/*
 * Moves a faked clock across the turn of the day and checks what starts anew, what goes on and
 * what arrives by mail. All tests but the last set the clock first, make a player in a new World,
 * call routes directly, move the clock and then call turnDay, without which the player's data
 * would stay as the old day left it. The last one logs a client in and waits for the change to
 * reach it. Only Date is faked, so timers run on as usual.
 */
import { intersection, sumBy } from 'es-toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import type { UserInfo } from '@/player/userInfo';
import { login } from '@/testing/login';
import { ActivityType } from '@/timed/activityTypes';
import { answer } from './args';
import { FESTIVAL_COIN } from './features/activities/festival/coins';
import openingCards from './features/activities/openServer/weekGifts';
import starGifts from './features/economy/starGifts';
import { guildOf } from './features/guild/guild';
import type { Player } from './player';
import { refreshDay } from './refreshDay';
import { useDemo } from './testing';
import { routes, turnDay, World } from './world';

/** At 21:00 UTC the next day begins. */
const EVENING = Date.UTC(2026, 5, 1, 20, 59, 59, 990);

await useDemo({ heartbeat: 0.1 });
afterEach(() => void vi.useRealTimers());

/** How often a player can still do it. */
function triesOf(player: Player, route: string, body = {}): number {
  // The tries are really made, so a second count starts from what the first has left. Whatever is
  // thrown ends the count, not just a refusal.
  for (let tries = 0; tries < 20; tries++) {
    try {
      answer(routes.get(route)!, player, body);
    } catch {
      return tries;
    }
  }
  // A route that still answers is given up here, so 20 means at least 20.
  return 20;
}

test('what can be done so many times a day can be done as often the next', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('demo');
  player.gain([{ id: 3, num: 100_000 }]);
  const { bossId } = guildOf(player).guildBossMap!;
  const accepted = () => {
    // The tasks are read at each count, as the new day may bring others than those accepted
    // before.
    const { taskMap } = player.data.userData.guildInteriorData as UserInfo['guildInteriorData'];
    const accept = (taskDynamicId: string) =>
      triesOf(player, 'game.guildHandler.interiorTaskAccept', { taskDynamicId });
    return sumBy(Object.keys(taskMap), accept);
  };
  const tries = () => [
    triesOf(player, 'game.userHandler.sign'),
    triesOf(player, 'game.guildHandler.give'),
    triesOf(player, 'game.guildHandler.battle', { bossId }),
    accepted(),
  ];
  // This round uses up what the day still allows, however much that is; the next one proves that
  // nothing is left.
  tries();
  expect(tries()).toEqual([0, 0, 0, 0]);
  // 20:59:59.990 and 10 ms make 21:00:00.000, the first moment of the new day.
  vi.setSystemTime(EVENING + 10);
  turnDay(player);
  expect(tries()).toEqual([1, 3, 4, 5]);
});

test.each(['demo', 'newcomer'])('each day and each refresh bring %s other errands', (uid) => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player(uid);
  const errands = () => player.data.userData.dispatchData.eventList;
  const underWay = player.data.userData.dispatchData.processingList.map(({ eventId }) => eventId);
  // Errands under way stand first, so that the first list on offer is compared with them as well.
  const seen = [underWay, errands()];
  for (let day = 1; day <= 7; day++) {
    answer(routes.get('game.dispatchHandler.flushEvent')!, player, { index: 0 });
    seen.push(errands());
    // Each step ends 10 ms before a turn but a whole day after the last one, so exactly one turn
    // lies between them.
    vi.setSystemTime(EVENING + day * 86_400_000);
    turnDay(player);
    seen.push(errands());
  }
  // Since the slice drops the first list, seen[i] is the one just before `list`. An errand may
  // thus come back later, but not in the very next list, nor while it was under way at the start.
  const known = seen.slice(1).flatMap((list, i) => intersection(list, [...seen[i], ...underWay]));
  expect(known).toEqual([]);
});

test('a study that was left overnight leaves both kinds open for the new day', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  const study = () => player.data.userData.militaryCollegeData.studyMap!.dailyStudy!.type;
  answer(routes.get('game.militaryCollegeHandler.dailyStudy')!, player, { type: 1 });
  // Three hours on it is 23:59:59.990, long past the turn at 21:00.
  vi.setSystemTime(EVENING + 10_800_000);
  turnDay(player);
  // This must be read before the reward is received: the turn keeps the type of the waiting study
  // at 1, and only receiving it sets 0.
  const before = study();
  answer(routes.get('game.militaryCollegeHandler.dailyStudyReceive')!, player, {});
  expect([before, study()]).toEqual([1, 0]);
});

test('each day members receive so many gifts of their guild', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('demo');
  // The number of the day to come, as the gifts tried below carry it in their ids.
  const day = refreshDay(EVENING + 10);
  const tries = () => [
    triesOf(player, 'game.guildHandler.receiveHeartGift', { uuid: `h${day}_1` }),
    triesOf(player, 'game.guildHandler.receiveLuckyGift', { uuid: `l${day}` }),
  ];
  const all = { guildGiftRecordMap: { dailyReceiveHeartGiftCount: 20, dailyReceiveLuckyGiftCount: 10 } };
  // Full counts before the turn, so that the turn has something to reset.
  player.changeUser(all);
  vi.setSystemTime(EVENING + 10);
  turnDay(player);
  // A copy of the counts as the turn left them, because the next change would otherwise write into
  // the same object.
  const { guildGiftRecordMap } = structuredClone(player.data.userData);
  player.changeUser(all);
  // With full counts both gifts are refused and so stay unreceived. That they can be had right
  // after the counts are put back shows that the limit alone stood in the way.
  expect(tries()).toEqual([0, 0]);
  player.changeUser({ guildGiftRecordMap });
  expect(tries()).toEqual([1, 1]);
});

test('what an activity has for the next day comes with it, not before', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  const claim = (id: number): number => {
    const type = ActivityType.sevenActivity;
    return triesOf(player, 'game.activityHandler.handle', { type, args: { activityId: type * 10, id } });
  };
  // Beginners can't open it yet.
  expect(claim(3)).toBe(0);
  player.changeUser({ level: 15 });
  expect([3, 4].map(claim)).toEqual([1, 0]);
  vi.setSystemTime(EVENING + 10);
  turnDay(player);
  // The third is claimed already, the fourth has come with the new day, and the fifth has to wait
  // for another.
  expect([3, 4, 5].map(claim)).toEqual([0, 1, 0]);
});

// This table is built before any test fakes the clock, so the envelope's day is reckoned from
// EVENING and not from the current time.
test.each<[what: string, days: number, type: ActivityType, args: object, times: number]>([
  ['goods of the bounty', 14, ActivityType.abounty, { mode: 3, mode3Args: { exchangeId: 1, exchangeNum: 1 } }, 3],
  ['an envelope', 1, ActivityType.redGift, { mode: 2, mode2Args: { key: `${refreshDay(EVENING) + 1}` } }, 1],
])('%s can be had again after %i days', (_what, days, type, args, times) => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  player.gain([{ id: FESTIVAL_COIN, num: 10_000 }]);
  const tries = () =>
    triesOf(player, 'game.activityHandler.handle', { type, args: { activityId: type * 10, ...args } });
  tries();
  expect(tries()).toBe(0);
  // The first turn is 10 ms away and each further one a day later: for 14 days that is 13 days
  // after the first turn.
  vi.setSystemTime(EVENING + 10 + (days - 1) * 86_400_000);
  turnDay(player);
  expect(tries()).toBe(times);
});

test('members go on with the guild’s adventure, but leave its boss to the player', () => {
  // From Tuesday, two days lead to Thursday, well clear of the end of the week.
  const TUESDAY = EVENING + 86_400_000;
  vi.useFakeTimers({ now: TUESDAY, toFake: ['Date'] });
  const player = new World().player('demo');
  const cleared = () => Object.values(guildOf(player).adventureData!.mapData!).filter(({ clear }) => clear).length;
  const before = cleared();
  vi.setSystemTime(TUESDAY + 2 * 86_400_000);
  // One call has to catch up on both days that have passed.
  turnDay(player);
  expect(cleared()).toBe(before + 12);
  expect(guildOf(player).adventureData!.killBossTime).toBe(0);
});

test('members go on with the guild’s boss, but leave its end to the player', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('demo');
  const left = () => guildOf(player).guildBossMap!.bossHpMap!.hp;
  // Days count from EVENING, not from the previous call, so the calls must come in rising order.
  const later = (days: number): number => {
    vi.setSystemTime(EVENING + days * 86_400_000);
    turnDay(player);
    return left();
  };
  const [before, next, last] = [left(), later(1), later(60)];
  expect(next).toBeLessThan(before);
  // After 60 days the members have stopped: one more day takes nothing from what is left.
  expect([last, later(61)]).toEqual([last, last]);
  expect(last).toBeGreaterThan(0);
});

test('what the hunt has earned by the end of its week comes by mail', () => {
  // EVENING is a Monday, so six days on it is Sunday, 10 ms before the reset that begins the
  // hunt's new week.
  const SUNDAY = EVENING + 6 * 86_400_000;
  vi.useFakeTimers({ now: SUNDAY, toFake: ['Date'] });
  // Two players with the same start: one claims in time, the other doesn't, and what the first was
  // given is what the second must find in the mail.
  const [present, away] = [new World().player('demo'), new World().player('demo')];
  const { rewardArr } = answer(routes.get('game.huntHandler.getHookReward')!, present, {}) as { rewardArr: object };
  const sent = ({ data }: Player) =>
    data.mails.flatMap(({ params, reward }) => (params?.[0] === 'hunt_idle' ? reward : []));
  vi.setSystemTime(SUNDAY + 10);
  for (const player of [present, away]) turnDay(player);
  expect([present, away].map(sent)).toEqual([[], rewardArr]);
});

test('packs for the stars of an event are sold again in the next one', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  const payId = Number(starGifts.tables!.activity_eventStarUp[0].pay);
  answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
  const bought = () => (player.data.userData.payData as Record<string, object>)['100-0'];
  expect(bought()).toEqual({ [payId]: 1 });
  vi.setSystemTime(EVENING + 14 * 86_400_000);
  turnDay(player);
  // The map has to be there still, but empty; toEqual would not take undefined for it.
  expect(bought()).toEqual({});
});

test('the card of a new server sends a mail on each of seven days, whenever its owner comes', () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  const player = new World().player('newcomer');
  const mails = () => player.data.mails.filter(({ params = [] }) => params[0] === 'openWeekGift2_title').length;
  const payId = Number(openingCards.tables!.event_timed_weekcard_2[0].payid);
  const buy = () => answer(routes.get('game.payHandler.pay')!, player, { payId, ext: {} });
  const later = (days: number): number => {
    vi.setSystemTime(EVENING + days * 86_400_000);
    turnDay(player);
    return mails();
  };
  buy();
  // The first mail comes with the purchase, so there are two after one day and five after four,
  // although the days between were caught up in one turn.
  expect([1, 4].map(later)).toEqual([2, 5]);
  // The next event may begin while the card still lasts.
  buy();
  // The second card, bought on day 4, sends its first mail at once, which makes six; on day 5 both
  // cards send one, which makes eight. In the end each has sent seven, 14 in all.
  expect([5, 20].map(later)).toEqual([8, 14]);
});

test('players who are in the game when the day turns are told at once', async () => {
  vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
  await login();
  const days = () => Invoke.userData.getUserInfo().loginDayCount;
  const before = days()!;
  vi.setSystemTime(EVENING + 10);
  // No turnDay is called here: the running demo has to notice the new day itself and tell the
  // client, whose own count is polled until it has risen by one.
  await vi.waitFor(() => expect(days()).toBe(before + 1));
});
