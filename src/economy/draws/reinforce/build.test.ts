import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { reinforceBuildHelper } from './reinforceBuildHelper';

const FOLDER = 'mainScene/prefabs/carrierPrefab/reinforce/reinforceBuild/';
const PREFABS = ['reinforceBuild', 'reinforceCallAni', 'reinforceCardPrefab', 'reinforceDrawCardPrefab'];
const TICKET = 7301;
const DOME = 7102;

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const show = (name: string): Promise<Node> => open(FOLDER + name);

beforeAll(() => login());
beforeEach(() => stage(...PREFABS.map((name) => FOLDER + name), 'public/prefabs/getItems'));

it('draws the free one of the day, then for tickets, and shows what came', async () => {
  // The first draw brings parts: a robot would show itself, over the buttons.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  const page = await show('reinforceBuild');
  for (const [button, tickets] of [
    ['_wishFree', 0],
    ['_wishTen', 10],
  ] as const) {
    const before = Invoke.Bag.getPropertyCount(TICKET);
    tap(nodeOf(page, button));
    await opened(`${FOLDER}reinforceCallAni`);
    const cards = await opened(`${FOLDER}reinforceCardPrefab`);
    expect(before - Invoke.Bag.getPropertyCount(TICKET)).toBe(tickets);
    tap(nodeOf(cards, '_btnOk'));
    run(0.1);
  }
  expect(nodeOf(page, '_wishFree').active).toBe(false);
  luck.mockRestore();
});

it('points open boxes, and the last one begins them anew', async () => {
  player.changeUser({ drawData: { 38: { totalCount: 120, exchangePoint: 0, exchangeMap: { 10: 1 } } } });
  await push(player, 'test', {});
  const page = await show('reinforceBuild');
  tap(nodeOf(page, '_rewards').$ScrollViewE.getNodeItemByIndex(1)!);
  (await opened('public/prefabs/getItems')).destroy();
  expect([reinforceBuildHelper.getBuildTimes(), reinforceBuildHelper.isGetReward(10)]).toEqual([20, false]);
});

it('the privilege makes draws cheaper and one robot likelier', async () => {
  const price = () => reinforceBuildHelper.getBuildCost().ten_costdiamond?.[0]?.num;
  expect([price(), reinforceBuildHelper.getPrivilegeHero()]).toEqual([1600, null]);
  player.changeUser({ privilegeData: { 10: { effectiveTime: Date.now() + 60_000 } } });
  await push(player, 'test', {});
  expect([price(), reinforceBuildHelper.getTodayDiamondBuildLeaveTimes()]).toEqual([1440, 35]);
  const wish = await show('reinforceBuildWish');
  tap(nodeOf(wish, '_scrollview').$ScrollViewE.getNodeItemByIndex(1)!.findDescendant('_nodeClick')!);
  tap(nodeOf(wish, '_btnOk'));
  await vi.waitUntil(() => reinforceBuildHelper.getPrivilegeHero() === DOME);
});

it('robots that the player has come as their parts', () => {
  expect(player.gain([{ id: DOME, num: 1 }])).toEqual([{ id: DOME + 100, num: 30 }]);
  const { reinforceMap } = player.data.bagData;
  player.data.bagData.reinforceMap = {};
  const once = { id: DOME, num: 1 };
  expect(player.gain([once, once])).toEqual([once, { id: DOME + 100, num: 30 }]);
  player.data.bagData.reinforceMap = reinforceMap;
});
