import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { eventOf } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { rankHelper } from './rankHelper';
import { rankPrefab } from './rankPrefab';
import type { RankRewardRow } from './rankRewardItem';

const HUB = 'mainScene/prefabs/rankPrefab/rankPrefab';
const RANKING = 'mainScene/prefabs/rankPrefab/pveFortRank/pveFortRank';
const MILESTONES = 'mainScene/prefabs/rankPrefab/rankReward/rankReward';
const REWARDS = 'public/prefabs/getItems';

await useDemo();
beforeAll(() => login());
afterEach(() => vi.restoreAllMocks());

async function openHub(...how: Parameters<rankPrefab['setDefaultRank']>) {
  await stage(HUB, RANKING, MILESTONES, REWARDS);
  const node = await open(HUB, 'TopFullScreen', (hub) => hub.getComponent(rankPrefab)!.setDefaultRank(...how));
  run(0.1);
  const { $ui } = node.getComponent(rankPrefab)!;
  const tabs = () => node.findDescendant('_rankTabs')!.$ScrollViewE;
  return {
    $ui,
    names: () =>
      tabs()
        .getScrollviewDatas<{ id: string }>()
        .map(({ id }) => id),
    choose(place: number): void {
      tap(tabs().getNodeItemByIndex(place)!);
      run(0.5);
    },
  };
}

test('each ranking is asked for once, however often it is looked at', async () => {
  const request = vi.spyOn(Invoke.Net, 'request');
  const { $ui, choose } = await openHub();
  const asked = () =>
    request.mock.calls.filter(([route]) => route === 'game.rankHandler.getRankList').map(([, data]) => data);
  let answers = 0;
  EventManager.Event.on(eventOf.netResponse('game.rankHandler.getRankList'), () => answers++, asked);
  // Without an answer the next look would ask again.
  const areAnswered = (count: number) => () => {
    run(0.05);
    return answers === count;
  };
  const shown = () => $ui._nodeRank.children.filter((page) => page.active).map(({ name }) => name);
  await vi.waitUntil(areAnswered(1));
  choose(3);
  await vi.waitUntil(areAnswered(2));
  choose(0);
  run(0.5);
  expect([asked(), shown()]).toEqual([[{ type: 4 }, { type: 6 }], ['totalCombat']]);
});

test('a caller leaves out rankings, but not those below another; some occasions have their own', async () => {
  const all = (await openHub()).names();
  const some = (await openHub('', '', (type) => type === 4 || type === 2)).names();
  expect(some.filter((id) => !id.startsWith('pvpIng'))).toEqual(
    all.filter((id) => id !== 'totalCombat' && !id.startsWith('pvpIng')),
  );
  expect(some).toContain('pvpIngLocal');
  expect((await openHub('pvpEliteRankLocal', 'pvpElite')).names()).toEqual(['pvpEliteRankLocal', 'pvpEliteRank']);
});

test('the rewards stay on the chosen tab when they are drawn anew after a lost connection', async () => {
  const { $ui } = await openHub();
  tap($ui._btn_reward);
  const screen = await opened(MILESTONES);
  run(0.1);
  const tabs = screen.findDescendant('_rankTabs')!.$ScrollViewE;
  const rewards = () => screen.findDescendant('_milestones')!.$ScrollViewE.getScrollviewDatas<RankRewardRow>();
  const first = rewards();
  tap(tabs.getNodeItemByIndex(1)!);
  run(0.5);
  const chosen = rewards();
  announceMissed();
  expect(rewards()).toEqual(chosen);
  expect(chosen).not.toEqual(first);
});

test('what somebody has reached is claimed by everybody, once', async () => {
  rankHelper.rankData = null;
  const dot = (): number => ReminderProxy.getReminderCount(Red.RANK_REWARD_COMBAT);
  expect(dot()).toBe(0);
  const { $ui } = await openHub();
  const ask = vi.spyOn(rankHelper, 'getRankRewardList').mockReturnValue();
  tap($ui._btn_reward);
  const screen = await opened(MILESTONES);
  const list = screen.findDescendant('_milestones')!.$ScrollViewE;
  const button = (place: number): Node => list.getNodeItemByIndex(place)!.findDescendant('_btnReceive')!;
  const claimable = () => [0, 1, 2].map((place) => button(place).active);
  const waits = () => list.getNodeItemByIndex(2)!.findDescendant('_labWait')!.active;
  // The login asks as well.
  rankHelper.rankData = null;
  announceMissed();
  run(0.1);
  expect(waits()).toBe(false);
  ask.mockRestore();
  rankHelper.getRankRewardList(announceMissed);
  await vi.waitUntil(() => {
    run(0.1);
    return claimable()[0];
  });
  expect([dot(), claimable(), waits()]).toEqual([1, [true, true, false], true]);
  for (const place of [0, 1]) {
    tap(button(place));
    (await opened(REWARDS)).destroy();
    run(0.6);
  }
  expect([dot(), claimable()]).toEqual([0, [false, false, false]]);
  expect(list.getScrollviewDatas<RankRewardRow>().map(({ bReceive }) => bReceive)).toEqual([true, true, false, false]);
});
