/*
 * Plays through the activity's hub screen with demo data: one test buys a gift from its tab, the
 * other watches the ranking react to points earned elsewhere. Each stages the prefabs it needs
 * before opening the hub, and lets time run between a tap and the check of what it changed. Both
 * use the one login made before them.
 */
import { Deed, tell } from '@demo/deeds';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { reinforcementHelper } from './reinforcementHelper';
import { reinforcementPrefab } from './reinforcementPrefab';

const at = (name: string): string => `mainScene/prefabs/ActivityPrefab/reinforcement/${name}`;
const HUB = at('reinforcementPrefab');
const GIFTS = at('reinforcementGiftPrefab');
const DIALOG = at('reinforcementGiftBuyPrefab');
const POINTS = 'mainScene/prefabs/ActivityPrefab/accumulatedPoints/accumulatedPointsPrefab';
const RANKING = at('reinforcementRanksPrefab');
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

test('a gift is bought from its tab until none is left', async () => {
  await stage(HUB, POINTS, GIFTS, DIALOG, REWARDS);
  const { $ui } = (await open(HUB)).getComponent(reinforcementPrefab)!;
  // The tabs slide in for 0.5 s after a delay of 0.1 s plus 0.08 s per index, so the third is in
  // place after 0.76 s and one second covers them all.
  run(1);
  tap($ui._tabs.getChildByName('gift')!);
  const list = await vi.waitUntil(() => $ui._NodeA.getChildByName('gift')?.findDescendant('_scrollview'));
  run(0.1);
  // A function and not a constant, so that each check asks the list for the row it holds at that
  // moment, also after the purchase.
  const card = (): Node => list.$ScrollViewE.getNodeItemByIndex(0)!;
  const soldOut = (): boolean => card().getChildByName('_imgNullBg')!.active;
  const calls = (): number => ReminderProxy.getReminderCount(Red.AccumulatedPointGift);
  // The reminder count comes from hasFreeGift. As it falls to 0 after the purchase, the gift
  // bought here has to be the only free one still to be had.
  expect([reinforcementHelper.getLeft(reinforcementHelper.getGifts()[0]), soldOut(), calls()]).toEqual([1, false, 1]);

  tap(card());
  const dialog = await opened(DIALOG);
  tap(dialog.findDescendant('_btn_big')!);
  (await opened(REWARDS)).destroy();
  run(0.1);
  expect([dialog.isValid, soldOut(), calls()]).toEqual([false, true, 0]);

  // Spied on only now, so that loading the dialog and the rewards earlier does not count. A tap on
  // the sold-out card must not load the dialog again.
  const load = vi.spyOn(Invoke.Loader, 'loadPrefab');
  tap(card());
  expect(load).not.toHaveBeenCalled();
});

test('the ranking follows the points that the player gets elsewhere', async () => {
  await stage(HUB, POINTS, RANKING);
  const { $ui } = (await open(HUB)).getComponent(reinforcementPrefab)!;
  run(1);
  tap($ui._tabs.getChildByName('rank')!);
  const panel = await vi.waitUntil(() => $ui._NodeA.getChildByName('rank')?.findDescendant('content'));
  const shown = (name: string): string => panel.findDescendant(name)!.$Label.string;
  run(0.1);
  // Waiting for the starting score of 640 makes sure that the ranking has been answered before the
  // rank is read.
  await vi.waitUntil(() => shown('_labMyScore') === '640');
  const before = Number(shown('_labMyRank'));

  // The deed brings 800 points, from 640 to 1440. A better place is a smaller number, hence the
  // check for less than before.
  tell(demo.player('tester'), Deed.developRobot, 20);
  await vi.waitUntil(() => shown('_labMyScore') === '1440');
  expect(Number(shown('_labMyRank'))).toBeLessThan(before);
});
