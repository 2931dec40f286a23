/*
 * Plays the activities of a new server through their helpers and their panels, against a demo
 * server with one logged-in player. The login happens once and its state carries over from test to
 * test, so order matters and a test that changes shared data may have to put it back. Answers and
 * pushes arrive later, so the tests wait for a helper or a button to show the new state before
 * they go on. Panels are opened through show, which also gives access to the nodes of the first
 * row.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { netPayHelper } from '@/pay/netPayHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { FundLine, pilotgiftHelper } from './fund/pilotgiftHelper';
import { openServerLvUpData, openServerLvUpHelper } from './levelUp/openServerLvUpHelper';
import { openServerRechargeHelper, PackSort } from './recharge/openServerRechargeHelper';
import { openServerSignHelper } from './sign/openServerSignHelper';
import { openserverTrialHelper } from './trial/openserverTrialHelper';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());

const idOf = (type: ActivityType): number => ActivityHelper.getActivityInfoByType(type)!.activityId;
const dot = (red: Red, id: number): number => ReminderProxy.getReminderCount(red, id);

/** The panel in its container's place, and the button of its first row. */
async function show(path: string, activityId: number): Promise<{ panel: Node; first(name: string): Node }> {
  await stage(FOLDER + path, REWARDS);
  const panel = await open(FOLDER + path, 'Canvas', (node) =>
    node.getComponent(ActivityPanel)!.setActivityId(activityId),
  );
  // Looked up anew at each call, because claimable entries are sorted to the front and a refresh
  // can put another row first.
  const list = () => panel.getComponent(ActivityPanel)!.$ui._scrollview.$ScrollViewE;
  return { panel, first: (name) => list().getNodeItemByIndex(0)!.getChildByName(name)! };
}

test('rewards for levels can be claimed while there are some left on the server', async () => {
  const activityId = idOf(ActivityType.openServerLvUp);
  const entry = (lv: number) => openServerLvUpData.getConfig(activityId).find((one) => one.lv === lv)!;
  // The field is private and its setter takes no null, so Object.assign goes round both to bring
  // back the state before the first answer.
  Object.assign(openServerLvUpData, { itemBuyData: null });
  expect([entry(3).isAchieve, entry(3).leftNum]).toEqual([false, null]);
  // Silenced so that the refresh of the opening panel can't fetch the counts, which have to stay
  // unknown for the next check.
  const ask = vi.spyOn(openServerLvUpHelper, 'askCounts').mockImplementation(() => {});
  const early = await show('openServerLvUp/openServerLvUpPrefab', activityId);
  // Without counts isAchieve is false, which hides the claim button, and _btnGo is hidden because
  // the player already has the level, so showlv equals lv.
  expect(['_btnReceive', '_btnGo'].filter((name) => early.first(name).active)).toEqual([]);
  early.panel.destroy();
  ask.mockRestore();
  openServerLvUpHelper.getOpenServerLvUpData();
  await vi.waitUntil(() => openServerLvUpData.getItemBuyData());
  // Level 20 has nothing left, and a leftNum of 0 rules out isAchieve whatever the player's level
  // is.
  expect([entry(3).isAchieve, entry(20).isAchieve, entry(20).leftNum]).toEqual([true, false, 0]);

  const { panel, first } = await show('openServerLvUp/openServerLvUpPrefab', activityId);
  await vi.waitUntil(() => first('_btnReceive').active);
  // Kept from before the tap, as entry works its numbers out afresh at each call.
  const { leftNum } = entry(3);
  tap(first('_btnReceive'));
  (await opened(REWARDS)).destroy();
  // leftNum is the limit less the stored counts, so it falls by one only when a new answer has
  // replaced those counts.
  await vi.waitUntil(() => entry(3).leftNum === leftNum! - 1);
  expect(entry(3).isReceived).toBe(true);
  panel.destroy();
});

test('five packs of the first days bring a free one', async () => {
  const activityId = idOf(ActivityType.openServerRecharge);
  // The dot also lights for the first look of the day; marking the activity as opened leaves the
  // free pack as its only cause.
  ActivityHelper.saveLastOpenTime(activityId);
  const packs = () => openServerRechargeHelper.getPacks(activityId);
  // Two packs are on sale and five are still ahead. Bought ones would come last, as
  // PackSort.bought is 3.
  expect([dot(Red.OpenServerRecharge, activityId), packs().map(({ sort }) => sort)]).toEqual([
    0,
    [1, 1, 2, 2, 2, 2, 2],
  ]);
  // Pays directly, since three of these five are still ahead and their rows offer no purchase. The
  // slice is taken once, so the new order after each purchase doesn't matter.
  for (const { pay } of packs().slice(0, 5)) netPayHelper.pay(pay);
  await vi.waitUntil(() => openServerRechargeHelper.getFree(activityId)?.isAchieve);
  expect([dot(Red.OpenServerRecharge, activityId), packs().at(-1)!.sort]).toEqual([1, PackSort.bought]);
});

test('the sign-in has other rewards on servers that opened in another time', () => {
  const [day] = openServerSignHelper.getConfigData();
  const gameId = Invoke.userData.getGameId();
  const known = openServerTimes.get(gameId);
  const rewardSince = (year: number) => {
    // Months count from 0 here, so this is the first of June.
    openServerTimes.set(gameId, Date.UTC(year, 5, 1));
    return openServerSignHelper.getRewards(day);
  };
  // Only a match with a second or later range of a list gives reward_1. A match with the first
  // range and no match at all both give reward_0.
  expect([rewardSince(2020), rewardSince(2024), rewardSince(2010)]).toEqual([day.reward_1, day.reward_0, day.reward_0]);
  // The map is shared by the whole module, so the entry goes back to what it was, or away if there
  // was none.
  if (known) openServerTimes.set(gameId, known);
  else openServerTimes.delete(gameId);
});

test('the next group of opponents begins with its first', async () => {
  const activityId = idOf(ActivityType.eventOpenTrial);
  const stand = (state: object): void => {
    // Changes the state on the demo server, under a key made of type and id; the client learns of
    // it later, hence the waits after each call.
    demo.player('tester').changeUser({ activityData: { [`${ActivityType.eventOpenTrial}-${activityId}`]: state } });
  };
  const { panel } = await show('openServerTrial/openserverTrialPrefab', activityId);
  const { scrollView } = panel.getComponent(ActivityPanel)!.$ui._scrollview.$ScrollViewE;
  // Scrolled to the end first, as an offset of 0 would otherwise prove nothing.
  scrollView.scrollToOffset(scrollView.maxScrollOffset);
  stand({ stage: 2 });
  await vi.waitUntil(() => openserverTrialHelper.getState(activityId).stage === 2);
  run(0.1);
  expect(scrollView.scrollOffset.y).toBe(0);
  // Back to the first group, and waited for, so that the next test finds its quests there.
  stand({ stage: 1 });
  await vi.waitUntil(() => openserverTrialHelper.getState(activityId).stage === 1);
});

test('quests of the trial go on with the victories of all players, and their battles can be watched', async () => {
  const activityId = idOf(ActivityType.eventOpenTrial);
  const [first, second] = openserverTrialHelper.getTaskConfig(activityId);
  expect([first.isAchieve, second.isAchieve]).toEqual([true, false]);
  await stage(`${FOLDER}openServerTrial/openserverTrialTaskPrefab`, REWARDS);
  const quests = await open(`${FOLDER}openServerTrial/openserverTrialTaskPrefab`, 'Canvas', (node) =>
    node.getComponent(ActivityPanel)!.setActivityId(activityId),
  );
  const { $ScrollViewE: list } = quests.getComponent(ActivityPanel)!.$ui._scrollview;
  const button = (index: number): Node => list.getNodeItemByIndex(index)!.getChildByName('_btnReceive')!;
  tap(button(0));
  (await opened(REWARDS)).destroy();
  run(0.1);
  // The first quest is claimed and the second not yet reached, so nothing is left for the dot to
  // count.
  expect([button(0).active, button(1).active, dot(Red.OPENSERVERTRIALTASK, activityId)]).toEqual([false, false, 0]);

  // Exactly the number that the second quest asks for, the lowest that makes it claimable.
  const taskMap = { [second.quest_id]: { num: second.clear_num } };
  demo.player('tester').push('on_activity_576_change', { [activityId]: { taskMap } });
  await vi.waitUntil(() => dot(Red.OPENSERVERTRIALTASK, activityId));
  run(0.1);
  expect(button(1).active).toBe(true);

  // The type is that of the first argument which askRecords hands to its callback.
  const records = await new Promise<Parameters<Parameters<typeof openserverTrialHelper.askRecords>[1]>[0]>((done) =>
    openserverTrialHelper.askRecords(activityId, done),
  );
  const [record] = records.recordArr!;
  expect([record.order, record.heroDataArr[0].length, records.userMap![record.userId].nickname]).toEqual([
    1,
    5,
    'Kestrel',
  ]);
});

test('the bought line of the level fund opens with the purchase', async () => {
  await new Promise<void>((done) => pilotgiftHelper.getLevelFundData(done));
  const [row] = pilotgiftHelper.getMilestones(1);
  const line = () => [FundLine.free, FundLine.bought].map((one) => pilotgiftHelper.isClaimable(row, one));
  // Neither line can be claimed: the free one has been received already, and the other one isn't
  // bought.
  expect([pilotgiftHelper.isReceived(row, FundLine.free), line()]).toEqual([true, [false, false]]);

  // It isn't sold before it is known who has it.
  pilotgiftHelper.setlevelFundData(null);
  const { panel, first } = await show('pilotgiftPrefab/pilotgiftPrefab', ActivityType.pilotgift);
  const { _btnBuy } = panel.getComponent(ActivityPanel)!.$ui;
  expect(_btnBuy.active).toBe(false);
  await vi.waitUntil(() => _btnBuy.active);
  // Entered on the demo server before the event goes out, so that fund data fetched after it
  // already holds the purchase.
  demo.player('tester').data.levelFundData.payTypeList.push(1);
  Invoke.Event.emit(EventKeyEnum.recharge_succ, 0);
  await vi.waitUntil(() => {
    // The stage has to move on within the wait, or the row would not be redrawn and the button
    // never appear.
    run(0.1);
    return pilotgiftHelper.isBought(1) && first('_btnGet2').activeInHierarchy;
  });
  tap(first('_btnGet2'));
  await vi.waitUntil(() => pilotgiftHelper.isReceived(row, FundLine.bought));
  panel.destroy();
});

test('a track of the level fund is no longer sold once it is delivered, however late the server tells of the fund', async () => {
  const { panel } = await show('pilotgiftPrefab/pilotgiftPrefab', ActivityType.pilotgift2);
  const { _btnBuy } = panel.getComponent(ActivityPanel)!.$ui;
  await vi.waitUntil(() => _btnBuy.active);
  // Swallows a single call; later ones reach the real method again. The purchase must therefore be
  // known from the event alone.
  vi.spyOn(pilotgiftHelper, 'getLevelFundData').mockReturnValueOnce();
  Invoke.Event.emit(EventKeyEnum.recharge_succ, Invoke.Config.getRowAttr('activityLevelConfig', 'type', 2, 'pay')!);
  // Checked without a wait, so the button has to go while the event is still being handled.
  expect([_btnBuy.active, pilotgiftHelper.isBought(2)]).toEqual([false, true]);
  panel.destroy();
});
