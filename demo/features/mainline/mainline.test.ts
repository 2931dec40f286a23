/*
 * Plays through the campaign by way of its routes and checks progress, rewards and battle
 * outcomes. Tests put a player straight on a stage by writing threadId, then win it with winStage
 * or send a single request through answer. Results are read from the live user data, the bag, or
 * the battle report caught by a spy on push. Where chance decides, Math.random is pinned to a
 * fixed number.
 */
import { expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import type { FriendRecord } from '@/social/friends/friendData';
import { answer } from '../../args';
import { winStage } from '../../testing';
import { routes, World } from '../../world';
import mainline, { chaptersCleared, idOf } from './mainline';

test('a stage brings the special reward that the map announces for it', () => {
  const player = new World().player('newcomer');

  for (const { chapter, lev, reward } of mainline.tables!.principal_special_reward) {
    const [{ id, num }] = reward as unknown as { id: number; num: number }[];
    // One player goes through the whole table, so tickets pile up and only the difference counts:
    // stage 2-8 has to add 2, stage 4-8 then 4 more.
    const before = player.count(id);
    player.data.userData.threadData.threadId = idOf(Number(chapter), Number(lev));
    winStage(player);
    expect(player.count(id) - before).toBe(num);
  }
});

test('the last stage brings its reward once and ends the campaign', () => {
  const player = new World().player('newcomer');
  // Type 1 leaves out the side roads, which the table lists after all stages; without the filter
  // the last row would be one of them.
  const stages = mainline.tables!.principal_chapter.filter(({ type }) => type === 1);
  const { id, chapter } = stages.at(-1)!;
  player.data.userData.threadData.threadId = Number(id);
  expect(chaptersCleared(player)).toBe(Number(chapter) - 1);
  winStage(player);
  expect(chaptersCleared(player)).toBe(chapter);
  const { propMap } = structuredClone(player.data.bagData);
  // The id stays at 11710 after the win, so it is the won entry in recodeMap that makes a second
  // attempt refuse. The bag was cloned before it, to show that nothing is paid on the way to the
  // refusal.
  expect(() => winStage(player)).toThrow();
  expect(player.data.bagData.propMap).toEqual(propMap);
});

test('disguises pass as likely as their items say, and each inquiry begins with another one', () => {
  const player = new World().player('newcomer');
  player.data.userData.threadData.threadId = idOf(10, 3);
  const chance = vi.spyOn(Math, 'random');
  const passes = (index: number, roll: number): unknown => {
    chance.mockReturnValue(roll);
    const sent = { id: 1, type: 1, index, branch: 0 };
    const { torture } = answer(routes.get('game.threadHandler.tortureEvent')!, player, sent) as {
      torture: { whether: number };
    };
    return torture.whether === 1;
  };

  player.gain([{ id: 1021, num: 1 }]);
  expect([passes(2, 0.49), passes(2, 0.99)]).toEqual([true, true]);
  // A win deletes the stored torture state, so the next roll starts afresh instead of following
  // the passes above.
  winStage(player);
  expect(passes(2, 0.51)).toBe(false);
  const wrong = { id: 1, type: 2, index: 0, code: 2, branch: 0 };
  void answer(routes.get('game.threadHandler.tortureEvent')!, player, wrong);
  expect(player.data.userData.threadData.torture).toEqual({ whether: 0, clear: 2 });
  chance.mockRestore();
});

test('no reward of the campaign hides behind one that is further on', () => {
  const stages = mainline.tables!.principal_chapter_reward.map(({ id }) => Number(id));
  // toSorted returns a new array, so the table's own order is what gets compared; for instance
  // 10105, 10110, 10205.
  expect(stages).toEqual(stages.toSorted((one, other) => one - other));
});

test('who waits in place of those who take a toll has to be beaten, and is what players remember of the stage', () => {
  const player = new World().player('newcomer');
  const { threadData } = player.data.userData;
  // A roll of 0 is below 0.5, so winning 12-6 sets an ambush on 12-7.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0);
  threadData.threadId = idOf(12, 6);
  winStage(player);
  chance.mockRestore();
  const finish = () => answer(routes.get('game.threadHandler.finishEvent')!, player, { id: 1, branch: 0 });
  // A toll could be finished without a mapId, an ambush can't, because it counts as a fight.
  expect(finish).toThrow();
  const stage = idOf(12, 7);
  // Read before the win, which replaces randomEvent; the value is 112072, the stage id followed by
  // 2.
  const ambush = threadData.randomEvent![1];
  winStage(player);
  expect(threadData).toMatchObject({
    threadId: stage + 1,
    randomEvent: {},
    randomEventExt: { [stage]: { 1: ambush } },
    recodeMap: { [`${stage}-1`]: [ambush, 1] },
  });
});

test('the side roads of late chapters are held by the player who was found', () => {
  const player = new World().player('demo');
  // The side road of chapter 11, which the demo player has open. From chapter 10 on such roads are
  // held by a rival.
  const branch = 21_103;
  // Matching remembers the rival for this player, and the battle below has to meet the same one.
  const { list } = answer(routes.get('game.threadHandler.threadMatching')!, player, {}) as { list: [FriendRecord] };
  const push = vi.spyOn(player, 'push');
  const sent = { id: 1, mapId: `1_${branch}_1_0`, branch };
  void answer(routes.get('game.threadHandler.joinEngagement')!, player, sent);
  const [, report] = push.mock.calls.find(([route]) => route === 'on_battle')!;
  expect((report as BattleInfo).result[0].userData2).toMatchObject(list[0]);
});

test('help comes while the battle is undecided, and wins it', () => {
  const player = new World().player('demo');
  player.data.userData.threadData.threadId = 11_105;
  const push = vi.spyOn(player, 'push');
  void answer(routes.get('game.threadHandler.joinEngagement')!, player, { id: 1, mapId: '1_11105_1_0' });
  const { winTeamId, result } = push.mock.calls.find(([route]) => route === 'on_battle')![1] as BattleInfo;
  const { heroDataArr2 = [] } = result[0];
  // Some unit of heroDataArr2 must still have health in the report, so a win that left all of them
  // at zero would fail here.
  expect([winTeamId, heroDataArr2.some((unit) => unit!._hp! > 0)]).toEqual([1, true]);
});
