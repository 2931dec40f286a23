import { DAY } from '@demo/durations';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { buildWishHelper } from './buildWishHelper';
import { buildWishPrefab } from './buildWishPrefab';
import { buildWishSelect } from './buildWishSelect';

const PAGE = 'mainScene/prefabs/buildPrefab/buildWishPrefab';
const CHOICE = 'mainScene/prefabs/buildPrefab/buildWishSelect';
const ID = ActivityType.wishBuild * 10;

const demo = await useDemo();
beforeAll(() => login());

beforeEach(() => stage(PAGE, CHOICE));

async function change(state: object): Promise<void> {
  demo.player('tester').changeUser({ activityData: { [`${ActivityType.wishBuild}-${ID}`]: state } });
  await push(demo.player('tester'), 'test', {});
}

test('a pool names what can be wished for itself, or the drop that it comes from', () => {
  const [triples, pairs] = [903, 902].map((pool) => buildWishHelper.getWishes(pool));
  expect(triples).toHaveLength(8);
  expect(triples[0]).toEqual({ mustCount: 80, heroId: expect.any(Number) });
  expect(pairs).toEqual([{ mustCount: 50, heroId: 23406 }]);
  expect(buildWishHelper.getWishInfoByIndex(903, 8)).toBeNull();
});

test('what has been drawn brings the wish nearer, and never beyond it', async () => {
  await change({ dropIndex: 0, count: 70, count2: 12 });
  expect(buildWishHelper.getDrawsLeft(ID)).toEqual({ wished: 10, second: 0 });
  await change({ count: 90 });
  expect(buildWishHelper.getDrawsLeft(ID).wished).toBe(0);
});

test('without a wish nothing is drawn; once it is made, the page shows it', async () => {
  await change({ dropIndex: -1 });
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const page = await open(PAGE, 'Canvas', (node) => node.getComponent(buildWishPrefab)!.setActivityId(ID));
  run(0.1);
  const { _wishOne, _btnAdd, _nodeSelect1 } = page.getComponent(buildWishPrefab)!.$ui;
  tap(_wishOne);
  expect(toast).toHaveBeenLastCalledWith('5_buildWish6');
  expect(_nodeSelect1.active).toBe(false);

  tap(_btnAdd);
  const choice = await opened(CHOICE);
  run(0.1);
  const units = choice.findDescendant('_units')!.$ScrollViewE;
  tap(units.getNodeItemByIndex(2)!.getChildByName('_bg')!);
  tap(choice.findDescendant('_btnSure')!);
  await vi.waitUntil(() => !choice.isValid);
  expect([buildWishHelper.getWishIndex(ID), _nodeSelect1.active]).toEqual([2, true]);
  toast.mockRestore();
});

test('a wish stays as it was marked while another pool’s is made on a page above', async () => {
  await change({ dropIndex: 0 });
  const choose = async (pool: number, place: number) => {
    const choice = await open(CHOICE, 'Canvas', (node) => node.getComponent(buildWishSelect)!.setActivityId(pool));
    run(0.1);
    tap(choice.findDescendant('_units')!.$ScrollViewE.getNodeItemByIndex(place)!.getChildByName('_bg')!);
    return choice;
  };
  const own = await choose(ID, 2);
  const page = await open(PAGE, 'TopFullScreen');
  const other = await choose(ActivityType.guangWishBuild * 10, 1);
  for (const node of [other, page]) node.destroy();
  tap(own.findDescendant('_btnSure')!);
  await vi.waitUntil(() => !own.isValid);
  expect(buildWishHelper.getWishIndex(ID)).toBe(2);
});

test('a choice that outlasts its event says so and closes', async () => {
  await change({ dropIndex: 0 });
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const choice = await open(CHOICE, 'Canvas', (node) => node.getComponent(buildWishSelect)!.setActivityId(ID));
  run(0.1);
  tap(choice.findDescendant('_units')!.$ScrollViewE.getNodeItemByIndex(1)!.getChildByName('_bg')!);
  const { activityList } = ActivityHelper;
  ActivityHelper.activityList = activityList.filter(({ activityId }) => activityId !== ID);
  tap(choice.findDescendant('_btnSure')!);
  ActivityHelper.activityList = activityList;
  expect([toast.mock.lastCall, choice.isValid]).toEqual([['8_upStarGift_15'], false]);
  toast.mockRestore();
});

test('a free draw comes after its time, and only to those who have drawn before', async () => {
  const now = vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(5_000);
  const free = [];
  for (const freeTime of [0, 4_999, 5_000]) {
    await change({ freeTime });
    free.push(buildWishHelper.isFree(ID));
  }
  expect(free).toEqual([false, true, false]);
  now.mockRestore();
});

test('what waits in a pool shows on the way into the recruitment, which names no pool', async () => {
  const waits = async (state: object): Promise<number> => {
    const type = ActivityType.guangWishBuild;
    demo.player('tester').changeUser({ activityData: { [`${type}-${type * 10}`]: state } });
    await push(demo.player('tester'), 'test', {});
    return ReminderProxy.getReminderCount(Red.GuangbuildWish);
  };
  expect(await waits({ freeTime: Date.now() + DAY, totalCount: 29 })).toBe(0);
  expect(await waits({ totalCount: 30 })).toBe(1);
  expect(await waits({ freeTime: 1, exchangeMap: { 30: 1 } })).toBe(1);
});
