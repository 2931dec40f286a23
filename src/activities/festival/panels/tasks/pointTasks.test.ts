/*
 * Plays the wish panel against the demo, as one player who is logged in once for both tests. The
 * first test only opens the bubble and claims nothing, so the second still finds its steps open.
 * That one claims steps, raises the points, makes a wish and claims the unit, each stage building
 * on the one before.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { christmasWishPrefab } from './christmasWishPrefab';
import { qingmingHelper } from './qingmingHelper';

const PANEL = 'mainScene/prefabs/ActivityPrefab/christmas/christmasWishPrefab';
const BUBBLE = 'mainScene/prefabs/ActivityPrefab/lanternFestival/lanternFestivalRewardPrefab';
const QUESTION = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const REWARDS = 'public/prefabs/getItems';
const ACTIVITY = ActivityType.christmasWish * 100 + ActivityTag.labourDay;

const player = (await useDemo()).player('tester', 1);
beforeAll(() => login());

test('a panel leaves the boxes of others alone', async () => {
  await stage(PANEL, BUBBLE);
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(christmasWishPrefab)!.setActivityId(ACTIVITY));
  run(0.1);
  // Sends the event that a tapped step sends and tells whether the panel's bubble is visible
  // afterwards.
  const isTold = (index: number, obj: Node): boolean => {
    Invoke.Event.emit(EventKeyEnum.PVEMF_CLOSE_REWARD, { index, obj });
    return panel.getChildByName('lanternFestivalRewardPrefab')!.active;
  };
  // A node outside the panel must not open the bubble, whereas the panel itself as the source
  // does. The order matters, since the second call leaves it open.
  expect([isTold(99, panel.parent!), isTold(0, panel)]).toEqual([false, true]);
});

test('points bring their rewards one by one, and at last the unit that the player wishes for', async () => {
  await stage(PANEL, BUBBLE, QUESTION, REWARDS);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(christmasWishPrefab)!.setActivityId(ACTIVITY));
  run(0.1);
  const steps = panel.findDescendant('_steps')!.$ScrollViewE;
  const dot = () => ReminderProxy.getReminderCount(Red.LanternFestivalTask, ACTIVITY);
  const claim = async (index: number): Promise<void> => {
    // The rewards window is destroyed after each claim, so that the next one waits for a window of
    // its own.
    tap(steps.getNodeItemByIndex(index)!);
    (await opened(REWARDS)).destroy();
    run(0.5);
  };
  // The dot says that something can be claimed, not how much: it is 1 although two steps are
  // claimed next.
  expect(dot()).toBe(1);
  await claim(1);
  await claim(2);
  expect(dot()).toBe(0);

  const key = `${ActivityType.christmasWish}-${ACTIVITY}`;
  // Points are set directly in the player's data, which spares the test from doing tasks. The wait
  // below lets them reach the client's state before the list is used.
  player.changeUser({ activityData: { [key]: { point: 320 } } });
  await vi.waitFor(() => expect(qingmingHelper.getState(ACTIVITY).point).toBe(320));
  run(0.1);
  steps.scrollToIndex(5, 0, false);
  run(0.1);
  tap(steps.getNodeItemByIndex(5)!);
  // Without a wish, the tap on the last step must end in a hint instead of a claim.
  expect(toast).toHaveBeenLastCalledWith('7_activity96');
  tap(panel.findDescendant('_heroes')!.$ScrollViewE.getNodeItemByIndex(2)!);
  tap((await opened(QUESTION)).findDescendant('_btnR')!);
  await vi.waitFor(() => expect(qingmingHelper.getState(ACTIVITY).heroId).toBe(21401));
  run(0.5);
  const units = () => Object.values(player.data.bagData.heroMap).filter(({ id }) => id === 21401).length;
  const before = units();
  await claim(5);
  expect(units()).toBe(before + 1);
  // This has to be a unit other than the wished one, as a tap on that one returns before any
  // message.
  tap(panel.findDescendant('_heroes')!.$ScrollViewE.getNodeItemByIndex(0)!);
  expect(toast).toHaveBeenLastCalledWith('activity_claimed');
});
