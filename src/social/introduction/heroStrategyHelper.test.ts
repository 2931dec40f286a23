/*
 * Checks `heroStrategyHelper` against the demo server: builds that a push changes, comments that
 * are posted and liked, and line-ups that are shared and liked. One login serves all the tests.
 * `reply` makes the callbacks awaitable, and the results are read back from the helper, the
 * player's record or the boards.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { login } from '@/testing/login';
import { heroStrategyHelper } from './heroStrategyHelper';

const UNIT = 20401;

const demo = await useDemo();
beforeAll(() => login());

/**
 * Looks at the result and not at the code. Methods that call back only on success leave this
 * promise pending after a refusal, so such a test fails by running out of time.
 */
const reply = <T>(send: (onDone: (reply: RouteResponse<T>) => void) => void) =>
  new Promise<T>((resolve) => send(({ result }) => resolve(result as T)));
const comments = async (page: number) =>
  (
    await reply<{ commentArr: { dataId: string; content: string; clickNum: number }[] }>((then) =>
      heroStrategyHelper.commentList({ heroId: UNIT, page }, then),
    )
  ).commentArr;

test('favoured builds come with the login, and change with pushes', async () => {
  // A function rather than a value, so that each check reads the data as it is by then.
  const builds = () => heroStrategyHelper.getHeroStrategyData().hotMatchMap!;
  const others = Object.keys(builds()).length;
  expect(builds()[UNIT].attrArr[0]).toEqual({ attr: 'atk', rate: 62.5 });
  const attrArr = [{ attr: 'def', rate: 70 }];
  demo.player('tester', 1).push('on_hero_strategy_change', { hotMatchMap: { [UNIT]: { attrArr } } });
  // The push arrives some time later; a list with a single entry is the sign that it has been
  // merged.
  await vi.waitUntil(() => builds()[UNIT].attrArr.length === 1);
  // The pushed list replaces the old one as a whole, while `chipSkillArr`, which the push doesn't
  // mention, keeps its entry.
  expect([builds()[UNIT].attrArr, builds()[UNIT].chipSkillArr.length]).toEqual([attrArr, 1]);
  expect(Object.keys(builds())).toHaveLength(others);
});

test('a comment is posted and liked once; a refused like calls nobody', async () => {
  await reply((then) => heroStrategyHelper.comment({ heroId: UNIT, content: 'Solid.' }, then));
  // The most liked one comes first, then the newest.
  const [hot, own, ...others] = await comments(1);
  expect(own).toMatchObject({ content: 'Solid.', clickNum: 0 });
  expect(hot.clickNum).toBeGreaterThan(Math.max(...others.map(({ clickNum }) => clickNum)));
  const { dataId } = own;
  await reply((then) => heroStrategyHelper.commentClickLike({ dataId }, then));
  expect(Invoke.userData.getUserInfo().heroStrategyData!.commentClickMap![dataId]).toBe(1);
  const again = vi.fn();
  // Not wrapped in `reply`, as the refused like never calls back and the wait would never end.
  heroStrategyHelper.commentClickLike({ dataId }, again);
  // Still 1 after two likes. Waiting for this page also leaves time for the answer to the second
  // like before `again` is checked.
  expect((await comments(1))[1].clickNum).toBe(1);
  expect(again).not.toHaveBeenCalled();
  // A full first page of 10 and these 3 make 13 comments, the new one included.
  expect(await comments(2)).toHaveLength(3);
});

test('a line-up is shared with the boards of its units, and liked', async () => {
  const lineup = { formationId: 1, heroIdList: [UNIT, 20402], techId: 2, tacticsType: 1, remark: 'Hold the line' };
  const shared = { ...lineup, reinforceIdList: [3], exSkillList: [4] };
  await reply((then) => heroStrategyHelper.setBattleTeam(shared, then));
  // Asks for the board of the second unit, to show that a line-up isn't listed under its first
  // unit alone.
  const { battleTeamArr } = await reply<{ battleTeamArr: { dataId: string }[] }>((then) =>
    heroStrategyHelper.battleTeamList({ heroId: 20402, page: 1 }, then),
  );
  // Index 1 is the newest entry, behind the most liked one.
  expect(battleTeamArr[1]).toMatchObject(shared);
  const { dataId } = battleTeamArr[1];
  await reply((then) => heroStrategyHelper.battleTeamClickLike({ dataId }, then));
  expect(Invoke.userData.getUserInfo().heroStrategyData!.teamClickMap![dataId]).toBe(1);
});
