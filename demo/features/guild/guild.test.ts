/*
 * Plays through the life of guilds the way a client would, by calling routes on players of fresh
 * worlds, and checks the state and the mail that result. Time is faked: a test moves the clock,
 * calls `turnDay` to have the new day take effect, and where mail is checked, `settle` before
 * reading it. Some tests set up a situation by writing straight into the guild or the duel, which
 * works because `guildOf` and `duelOf` hand out the live records.
 */
import { sumBy } from 'es-toolkit';
import { afterEach, expect, test, vi } from 'vitest';
import { joinEqual } from '@/bag/ItemAmount';
import type { GuildSummary } from '@/guild/core/GuildRecord';
import { answer } from '../../args';
import { Deed, tell } from '../../deeds';
import { DAY } from '../../durations';
import { type Body, Refusal } from '../../feature';
import { OTHERS } from '../../others';
import { personBy } from '../../people';
import { DIAMOND, GOLD, of, type Player } from '../../player';
import { routes, settle, turnDay, World } from '../../world';
import { guildOf, OWN } from './guild';
import { attackKey, duelOf } from './matchedWar';

// Otherwise the faked clock of one test would carry over into the next.
afterEach(() => void vi.useRealTimers());

const ask = (player: Player, route: string, body: Body = {}) => answer(routes.get(`game.${route}`)!, player, body);

/** Somebody who has just founded a guild. */
function founder(wish: { automaticJoin?: number; limitLevel?: number } = {}): Player {
  const player = new World().player('newcomer');
  player.changeUser({ vip: 2 });
  player.gain([{ id: DIAMOND, num: 500 }]);
  // `wish` comes last, so a test can override the open door and the level limit of 1.
  const guild = { name: 'Lantern', flag: '1-1', guildNotice: '', automaticJoin: 1, limitLevel: 1, ...wish };
  ask(player, 'guildHandler.createGuild', guild);
  return player;
}

test.each([
  ['join a guild that is open', 1],
  ['apply where the master decides', 0],
])('others %s, the first one soon after it was founded, as long as there is room', (_what, automaticJoin) => {
  // Timers are faked along with the date, as the first arrival is awaited by advancing them. Tests
  // that only move the calendar fake `Date` alone.
  vi.useFakeTimers();
  const player = founder({ automaticJoin, limitLevel: 60 });
  vi.advanceTimersByTime(2 * 60_000);
  const { userMap, applyMap } = guildOf(player);
  // Reads the same two maps again at each call, which relies on the guild changing them in place.
  // The founder is in `userMap` and is taken off the count.
  const here = () => [Object.keys(userMap).length - 1, Object.keys(applyMap!).length];
  expect(here()).toEqual(automaticJoin ? [1, 0] : [0, 1]);
  // Each day is turned by itself, so that whatever happens once a day happens thirty times.
  for (let day = 0; day < 30; day++) {
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
  }
  // What members do has brought the guild on, and so made room for more.
  expect(guildOf(player).level).toBe(automaticJoin ? 6 : 1);
  // Twenty-nine others and the founder make thirty members. Where the master decides, nobody gets
  // in and the applications stop at five.
  expect(here()).toEqual(automaticJoin ? [29, 0] : [0, 5]);
  const others = Object.values(userMap).filter(({ userId }) => userId !== player.userId);
  // Nobody below the limit of 60 may have come in. This says something only in the open guild, as
  // the other one has no further members.
  expect(others.filter(({ userData }) => userData!.level! < 60)).toEqual([]);
});

test('newcomers meet commanders in guilds whose level fits their power', () => {
  const { level, combat } = personBy(new World().player('newcomer'), 7000)!;
  // Guilds open at this level.
  expect([level, combat < 20_000]).toEqual([14, true]);
});

test('the list says when friends among the members were there last, as their cards do', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  vi.setSystemTime(Date.now() + DAY);
  turnDay(player);
  settle(player);
  const { userId } = OTHERS[2];
  // The two times are read by different ways, from the member's entry in the guild and from the
  // person's card, and have to be the same.
  expect(guildOf(player).userMap[userId].userData?.loginTime).toBe(personBy(player, userId)!.logoutTime);
});

test('whoever was refused doesn’t apply again', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = founder({ automaticJoin: 0 });
  const seen: string[] = [];
  for (let day = 0; day < 12; day++) {
    vi.setSystemTime(Date.now() + DAY);
    turnDay(player);
    // Refusing the first applicant each day makes room for the next; the id is kept to be compared
    // at the end.
    const [one] = Object.keys(guildOf(player).applyMap!);
    seen.push(one);
    ask(player, 'guildHandler.refuseGuild', { toUserId: Number(one) });
  }
  // Twelve days must bring twelve different ids; one that applied twice would make the set
  // smaller.
  expect(new Set(seen).size).toBe(12);
});

test('a guild that has only been founded has beaten nobody yet', () => {
  const player = founder();
  const { killRecordData, enemyMemberData } = duelOf(player).record.pvpDataMap![attackKey(player)];
  // An enemy counts as hurt as soon as its points differ from its total.
  const hurt = Object.values(enemyMemberData!).filter(({ hp, totalHp }) => hp !== totalHp);
  expect([killRecordData, hurt]).toEqual([{}, []]);
});

test('what members give counts as theirs, and others add to theirs each day', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const guild = guildOf(player);
  // Keys of an object are strings, so the id has to be turned into a number before it is compared
  // with the player's.
  const mate = Object.keys(guild.userMap).find((id) => Number(id) !== player.userId)!;
  const given = () => [player.userId, mate].map((id) => guild.userMap[id].userActive!);
  const [own, theirs] = given();
  const before = guild.active!;
  ask(player, 'guildHandler.give');
  const more = guild.active! - before;
  // The player's share grows by exactly what the guild gained, and the mate's stays, so the gift
  // is credited to the giver alone.
  expect([more > 0, ...given()]).toEqual([true, own + more, theirs]);
  vi.setSystemTime(Date.now() + 2 * DAY);
  turnDay(player);
  // Moving on two days leaves the player's share alone and adds 80 to the mate's.
  expect(given()).toEqual([own + more, theirs + 80]);
});

test('tasks for the guild are still to be done by those who join one', () => {
  const player = new World().player('newcomer');
  // Told before the player has a guild. If these thirty counted, the task could already be done on
  // joining, and the ten told afterwards would bring nothing.
  tell(player, Deed.recruit, 30);
  ask(player, 'guildHandler.applyGuild', { guildId: 1002 });
  const contribution = player.count(6);
  tell(player, Deed.recruit, 10);
  expect(player.count(6)).toBe(contribution + 80);
});

test('boxes and rewards of the sector war that wait for whoever leaves the guild come by mail', () => {
  const player = new World().player('demo');
  const { active, adventureData } = guildOf(player);
  // The boxes expected below depend on this much activity, so a change to the sample shows up here
  // first.
  expect(active).toBeGreaterThan(2_000);
  // Written into the guild directly, to have the adventure's rewards waiting without fighting for
  // them.
  for (const slot of Object.values(adventureData!.mapData!)) slot.clear = 1;
  ask(player, 'guildHandler.exitGuildList');
  settle(player);
  // The second one of activity, and the first three of the adventure; two enemies were wiped out.
  const boxes = [of(6, 100), of(DIAMOND, 20), of(DIAMOND, 50), of(GOLD, 30_000), of(1011, 20)];
  const reward = joinEqual([...boxes, of(GOLD, 20_000)]);
  // The mail may hold other rewards too, but each of these must be in it with its exact amount.
  expect(player.data.mails[0].reward).toEqual(expect.arrayContaining(reward));
});

test('the guild that wins the match of all has a golden banner until the next one ends', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  // The ids of all guilds that the list shows with the banner, so a second holder would be noticed
  // as well.
  const golden = (): number[] => {
    const { guild } = ask(player, 'guildHandler.guildList') as { guild: GuildSummary[] };
    return guild.filter(({ isWarFirst }) => isWarFirst).map(({ guildId }) => guildId);
  };
  expect([golden(), guildOf(player).isWarFirst]).toEqual([[OWN], true]);
  const { record } = duelOf(player);
  // With 3 points left to each enemy, none of them is beaten, and the own guild loses the banner
  // when the match ends.
  for (const member of Object.values(record.pvpDataMap![attackKey(player)].enemyMemberData!)) member.hp = 3;
  vi.setSystemTime(Date.now() + 3 * DAY);
  turnDay(player);
  expect([golden(), guildOf(player).isWarFirst]).toEqual([[expect.any(Number)], false]);
  // Needed besides the line above, where `expect.any(Number)` would accept the own guild, too.
  expect(golden()).not.toEqual([OWN]);
});

test('who comes back when the next match has begun still finds the banner of the last one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  for (const member of Object.values(duelOf(player).record.pvpDataMap![attackKey(player)].enemyMemberData!))
    member.hp = 0;
  // A whole week passes with a single `turnDay`, so the win has to be noticed although the player
  // wasn't there when the match ended.
  vi.setSystemTime(Date.now() + 7 * DAY);
  turnDay(player);
  expect(guildOf(player).isWarFirst).toBe(true);
});

test('rewards for tasks of the guild match come by mail when it ends, not with the next one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const begun = Date.now();
  // Two fresh worlds that differ only in the wins told. Taking one sum from the other leaves the
  // gold for those tasks, 60,000, whatever else is in the mail.
  const [without, withWins] = [0, 10].map((wins) => {
    // The first run has moved the clock by three days, so the second has to be put back to the
    // same start.
    vi.setSystemTime(begun);
    const player = new World().player('demo');
    tell(player, Deed.winGuildMatch, wins);
    vi.setSystemTime(begun + 3 * DAY);
    turnDay(player);
    settle(player);
    const mailed = player.data.mails.flatMap(({ reward = [] }) => reward);
    return sumBy(mailed, ({ id, num }) => (id === GOLD ? num : 0));
  });
  expect(withWins - without).toBe(60_000);
});

test('what the guild reaches in a week is also for members who have left before its end', () => {
  // Gives the contribution and the alloy mailed to a player who comes on the given days.
  // `Date.UTC` counts months from 0, and days 1 to 8 run from a Monday to the next.
  const mailedTo = (...days: readonly number[]): number[] => {
    vi.useFakeTimers({ now: Date.UTC(2026, 5, 1, 12), toFake: ['Date'] });
    const player = new World().player('demo');
    settle(player);
    for (const day of days) {
      vi.setSystemTime(Date.UTC(2026, 5, day, 12));
      turnDay(player);
      settle(player);
    }
    // Contribution is in the activity's boxes, alloy in those of the adventure.
    const rewards = player.data.mails.flatMap(({ reward = [] }) => reward);
    return [6, 1011].map((item) => sumBy(rewards, ({ id, num }) => (id === item ? num : 0)));
  };
  // Coming back only on the eighth day must bring as much as coming daily.
  expect(mailedTo(8)).toEqual(mailedTo(2, 3, 4, 5, 6, 7, 8));
});

test('members do no more than their position lets them, whatever their client asks for', () => {
  const player = new World().player('demo');
  const { userMap } = guildOf(player);
  // Builds the arguments for `refused`; `as const` makes them a tuple that can be spread.
  const appoint = (toUserId: number, position: number) => {
    return ['setGuild', { params: [{ cmd: 1, param: { toUserId, position } }] }] as const;
  };
  // Only a `Refusal` counts, so a crash in the handler fails the test. The route is passed as the
  // message, to tell which call was let through.
  const refused = (...[route, body]: readonly [string, Body?]) =>
    expect(() => ask(player, `guildHandler.${route}`, body), route).toThrow(Refusal);
  // A vice master above the master, beside another one, and above the guild.
  refused('kickGuildUser', { toUserId: 7000 });
  refused(...appoint(7000, 4));
  refused('kickGuildUser', { toUserId: 7001 });
  refused(...appoint(7004, 2));
  refused('changeGuildList', { changeUserId: 7004 });
  refused('applyGuild', { guildId: 1002 });
  // The roles are swapped by hand: from here on the player is the master, position 1, and 7000 an
  // ordinary member, position 4.
  userMap[7000].position = 4;
  userMap[player.userId].position = 1;
  // A master can't walk out on the others; the exit below succeeds only after the guild has been
  // handed to 7000.
  refused('exitGuildList');
  refused('changeGuildList', { changeUserId: 1 });
  ask(player, 'guildHandler.changeGuildList', { changeUserId: 7000 });
  refused('kickGuildUser', { toUserId: 7004 });
  refused('agreeGuild', { toUserId: 7015 });
  ask(player, 'guildHandler.exitGuildList');
  // Refused right after leaving. The next test lets three minutes go by before it applies.
  refused('applyGuild', { guildId: 1002 });
});

test('a guild that its founder has left is there for others, and as he knew it if he comes back', () => {
  vi.useFakeTimers();
  const player = founder();
  // Long enough for the first of the others to join; without a mate there would be nobody to hand
  // the guild to.
  vi.advanceTimersByTime(2 * 60_000);
  const { guildId, userMap } = guildOf(player);
  const [mate] = Object.keys(userMap)
    .map(Number)
    .filter((id) => id !== player.userId);
  ask(player, 'guildHandler.setGuild', { params: [{ cmd: 2, param: { text: 'Boss at eight' } }] });
  // Has to come before the exit, which a master with other members is refused.
  ask(player, 'guildHandler.changeGuildList', { changeUserId: mate });
  ask(player, 'guildHandler.exitGuildList');
  expect(personBy(player, mate)!.guild).toEqual({ guildId, name: 'Lantern', flag: '1-1' });
  vi.advanceTimersByTime(3 * 60_000);
  ask(player, 'guildHandler.applyGuild', { guildId });
  const { guildNotice, userMap: members } = guildOf(player);
  expect(guildNotice).toBe('Boss at eight');
  // The mate is still the master, and the founder comes back as an ordinary member with no
  // activity to his name.
  expect([members[mate], members[player.userId]]).toMatchObject([
    { position: 1, userActive: 0 },
    { position: 4, userActive: 0 },
  ]);
});
