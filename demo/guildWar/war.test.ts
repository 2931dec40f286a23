/*
 * Plays the season's war for a demo player in a fresh World and checks what is left in the records
 * of war and guild. skipTo puts the war at a chosen status, then goOn or the game's routes move it
 * on. Tests that depend on time fake the clock, and two of them seed Math.random so that their
 * course repeats.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { GuildRecord } from '@/guild/core/GuildRecord';
import type { GuildWarRecord } from '@/guild/war/GuildWarMap';
import { mergeData } from '@/net/mergeData';
import { answer } from '../args';
import { random } from '../art/draw/random';
import { areTasksDone } from '../features/economy/tasks';
import { change, guildOf } from '../features/guild/guild';
import { routes, settle, World } from '../world';
import { neighboursOf } from './map';
import { goOn, isInReach, signUp, skipTo, warOf } from './war';

const HOUR = 3_600_000;

afterEach(() => void vi.useRealTimers());

test('guilds fight each other from the first battle on, and the client always knows what the server does', () => {
  // The loop below moves the date by hand; real timers keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.spyOn(Math, 'random').mockImplementation(random('a season'));
  const player = new World().player('demo');
  const guild = () => guildOf(player);
  // The client's copy. It is cloned, since merging pushes into the server's own objects would make
  // both sides equal whatever was sent.
  const told: { gvgData: GuildWarRecord; guild: GuildRecord } = structuredClone({ gvgData: {}, guild: guild() });
  player.session = {
    push(route, body) {
      // Passing through JSON drops undefined fields and shared references, as sending would.
      const record = JSON.parse(JSON.stringify(body));
      // A full record replaces the copy, while the two kinds of change below are merged into it.
      if (route === 'on_gvg_data') Object.assign(told, record);
      if (route === 'on_gvg_change') mergeData(told.gvgData, record);
      if (route === 'on_guild_change') mergeData(told.guild, record);
    },
    kick() {},
  };
  // The session must be in place before this, because skipTo pushes the full record that later
  // changes build on. signUp has an effect in status 11 alone.
  skipTo(player, 11);
  signUp(player);
  change(player, { guildGVGData: { commanderMap: { [player.userId]: 1 } } });
  const fights = () =>
    Object.values(warOf(player).record.recordBattleMap ?? {}).filter(({ atkGuildId, defGuildId }) => {
      // Attacks on land without an owner have no defGuildId and do not count.
      return defGuildId && [atkGuildId, defGuildId].includes(guild().guildId);
    });
  const { season } = warOf(player);
  const sides = new Set<boolean>();
  // A new season brings a new object, so comparing identity ends the loop. The last pass still
  // compares both sides, just after the change of season.
  for (let first = true; warOf(player).season === season; ) {
    vi.setSystemTime(Date.now() + HOUR);
    goOn(player);
    for (const { atkGuildId } of fights()) sides.add(atkGuildId === guild().guildId);
    // The rest of two hours is met by more than one hourly step; the flag limits this check to the
    // first.
    if (warOf(player).record.status === 22 && first) expect(fights()).not.toEqual([]);
    if (warOf(player).record.status === 22) first = false;
    expect(told.gvgData).toEqual(JSON.parse(JSON.stringify(warOf(player).record)));
    expect(told.guild.guildGVGData).toEqual(guild().guildGVGData);
  }
  // True stands for attacks by the player's guild and false for attacks on it, so a size of 2
  // means that both occurred.
  expect(sides.size).toBe(2);
});

test('the player’s own teams are enough for what the war itself asks', () => {
  const player = new World().player('demo');
  skipTo(player, 31);
  const { map = {} } = warOf(player).record.mapDataMap!;
  const units = Object.keys(player.data.bagData.heroMap);
  const teams = [0, 1, 2].map((index) => ({ heroIdAliasList: [units[index]] }));
  player.changeUser({ commonCountData: { atkAndDefMap: { '18-1': teams } } });
  const { guildId } = guildOf(player);
  // Walks from the guild's own points to their neighbours and takes the first that may be
  // attacked. In status 31 a defended point qualifies too.
  const goal = Object.keys(map)
    .filter((key) => map[key].guildId === guildId)
    .flatMap(neighboursOf)
    .find((key) => isInReach(player, guildId, key))!;
  const [x, y] = goal.split('-').map(Number);
  // Each of the three teams, of one unit apiece, attacks the same point once.
  for (const index of teams.keys()) {
    const order = { id: guildId, x, y, userId: player.userId, index };
    answer(routes.get('game.gvgHandler.atkGarrison')!, player, order);
  }
  expect(areTasksDone(player, [24_121])).toBe(true);
});

test.each([
  ['at once', 0],
  ['when all others are on their way', 8],
])('commanders send the teams that the player has entrusted to them %s', (_when, before) => {
  vi.spyOn(Math, 'random').mockImplementation(random('entrusted'));
  const player = new World().player('demo');
  skipTo(player, 31);
  // Eight calls use up all the moves of the stage, so in the second case goOn has to take its
  // separate path for entrusted teams.
  for (let moves = 0; moves < before; moves++) goOn(player);
  const units = Object.keys(player.data.bagData.heroMap);
  const teams = [0, 1].map((index) => ({ heroIdAliasList: [units[index]] }));
  player.changeUser({ commonCountData: { atkAndDefMap: { '18-1': teams } } });
  answer(routes.get('game.gvgHandler.entrust')!, player, { index: 1 });
  for (let moves = 0; moves < 8; moves++) goOn(player);
  const points = Object.values(warOf(player).record.mapDataMap!.map!);
  // Commanders may use the team to attack or to defend, so both lists are searched.
  const sent = points
    .flatMap(({ atkGarrisonMap = {}, defGarrisonMap = {} }) => [atkGarrisonMap, defGarrisonMap].flatMap(Object.values))
    .filter(({ userId }) => userId === player.userId);
  // The array must match in length as well: team 1 went out once, since a busy team is not sent
  // again, and team 0, which was not entrusted, stayed behind.
  expect(sent).toMatchObject([{ index: 1 }]);
});

test('what the player has entrusted to the commanders stays so in the next season', () => {
  const player = new World().player('demo');
  skipTo(player, 31);
  // Here -1 leaves team 0 with the player, and 0 entrusts team 1 without a time limit.
  change(player, { guildGVGData: { entrustMap: { [player.userId]: [-1, 0] } } });
  // The new war rebuilds the guild's part from scratch, so the entry survives just because
  // beginSeason copies it over.
  skipTo(player, 31);
  expect(guildOf(player).guildGVGData!.entrustMap![player.userId]).toEqual([-1, 0]);
});

test.each([
  ['agree while there is room', {}, [true, false]],
  ['keep him waiting when there are enough', { 7009: 1 }, [false, true]],
])('whoever applies as a commander where others decide: they %s', (_what, commanderMap, [isOne, waits]) => {
  // Timers are faked along with the date, so that the ten seconds below pass at once.
  vi.useFakeTimers();
  const player = new World().player('demo');
  change(player, { userMap: { [player.userId]: { position: 4 } } });
  // There are two.
  warOf(player);
  // This merges into the commanders that warOf has set: the empty map leaves two, the other makes
  // three. Before warOf it would be overwritten.
  change(player, { guildGVGData: { commanderMap } });
  answer(routes.get('game.gvgHandler.applyCommander')!, player, {});
  vi.advanceTimersByTime(10_000);
  const war = guildOf(player).guildGVGData!;
  expect([war.commanderMap, war.applyCommanderMap].map((map) => player.userId in map!)).toEqual([isOne, waits]);
});

test('a season that has ended while the player was in no guild pays him nothing when he joins one', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const player = new World().player('demo');
  const { end } = warOf(player).season;
  answer(routes.get('game.guildHandler.exitGuildList')!, player, {});
  // Joining after the end makes warOf build a war for the new guild with the old season, in which
  // he is not signed up and has 0 points.
  vi.setSystemTime(end + HOUR);
  answer(routes.get('game.guildHandler.applyGuild')!, player, { guildId: 1002 });
  settle(player);
  expect(player.data.mails.filter(({ params }) => /gvg|guildWar/.test(`${params}`))).toEqual([]);
  // A later end shows that the old season was really closed, so the lack of mails above is not due
  // to a season still running.
  expect(warOf(player).season.end).toBeGreaterThan(end);
});
