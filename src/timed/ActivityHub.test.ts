/*
 * Exercises the containers of activity tabs together with their panels, from announcing a list of
 * activities to checking which panel is visible and how often it was drawn. Most tests announce
 * activities first, then open a container by its prefab path or through an activity id, and let
 * frames pass with `run`. A tiny panel stands in for the real ones and notes each drawing in a
 * shared array, which is emptied before each test. The new-day test puts real prefab loading back,
 * because replacing a panel depends on it.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, tap } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, type ActivityInfo, ActivityTag as Tag, ActivityType as Type } from './ActivityHelper';
import type { ActivityHub } from './ActivityHub';
import { ActivityPanel } from './ActivityPanel';
import { ActivityUIManager, activityPanel } from './ActivityUIManager';
import type { limitTimeActivities } from './limitTimeActivities';

const HUB = 'mainScene/prefabs/ActivityPrefab/limitTimeActivities/limitTimeActivities';
const NEW_SERVER = 'mainScene/prefabs/ActivityPrefab/limitTimeOpenServerActivities/limitTimeOpenServerActivities';

const drawn: number[] = [];

/**
 * Needs no picture of its own: the inherited class decides when to draw, and this only records
 * that it did, so repeated ids in `drawn` are repeated drawings.
 */
@component('testPanel')
class testPanel extends ActivityPanel {
  protected show({ activityId }: ActivityInfo): void {
    drawn.push(activityId);
  }
}

// The tests replace the loading of panels but not the table itself: `showHelp` still looks up a
// row for the chosen type, and a type without one would log an error.
for (const type of [Type.boosChallenge, Type.limitTimeGift, Type.puzzle, Type.tenDaySign])
  activityPanel(type, 'testPanel');

const demo = await useDemo();
beforeAll(() => login());

/** Panels without a picture, which are there at once. */
beforeEach(async () => {
  await stage(HUB, NEW_SERVER);
  // Emptied in place, since `testPanel` pushes into this same array.
  drawn.length = 0;
  // The real method loads a prefab and calls back later; here the panel sits directly on the
  // `activity_…` node, so it exists as soon as `loadPrefab` returns. `renew` is not set on such a
  // panel, so a new run of an event does not replace it.
  vi.spyOn(ActivityUIManager.getInstance(), 'addActivityPanel').mockImplementation((node, _type, activityId) => {
    node.addComponent(testPanel).setActivityId(activityId);
  });
});

type Announced = Pick<ActivityInfo, 'activityId' | 'type' | 'tag'> & Partial<ActivityInfo>;
/**
 * The activity is spread last, so a name or `dataList` given by a test wins over the defaults.
 */
const announce = (...activities: Announced[]): void =>
  ActivityHelper.ChangeActivityList({
    activityList: activities.map((activity) => ({ name: `${activity.activityId}`, dataList: {}, ...activity })),
  });

const limited = (activityId: number, type = Type.limitTimeGift) => ({ activityId, type, tag: Tag.limitTimeActivity });
/**
 * The container's component is named like its node, so one lookup serves both prefabs.
 */
const hubOf = (screen: Node): ActivityHub => screen.getComponent<ActivityHub>(screen.name)!;
/**
 * Panels once shown stay as children and are only switched off, hence the filter. The names are
 * `activity_<type>_<id>`, such as `activity_530_3` for puzzle 3.
 */
const shownBy = (screen: Node): string[] =>
  hubOf(screen)
    .$ui._NodeA.children.filter(({ active }) => active)
    .map(({ name }) => name);

test('opens on the wanted activity, and keeps every panel while others are shown', async () => {
  announce(limited(1), limited(2), limited(3, Type.puzzle));
  expect(ActivityHelper.openUIByActivityId(3)).toBe(true);
  const screen = await opened(HUB);
  run(0.1);
  const tabs = hubOf(screen).$ui._scrollview.$ScrollViewE;
  const choose = (index: number): void => tap(tabs.getNodeItemByIndex(index)!.getChildByName('_btn')!);
  const marked = (): boolean[] => [0, 1, 2].map((i) => tabs.getNodeItemByIndex(i)!.getChildByName('_img1')!.active);
  expect([shownBy(screen), marked()]).toEqual([['activity_530_3'], [false, false, true]]);

  choose(0);
  expect([shownBy(screen), marked()]).toEqual([['activity_508_1'], [true, false, false]]);
  run(0.1);
  ActivityHelper.openUIByActivityId(3);
  run(0.1);
  // Three showings but two drawings: 3 is drawn, then 1, and the return to 3 only switches its
  // node on, because nothing has changed in it meanwhile.
  expect([shownBy(screen), drawn]).toEqual([['activity_530_3'], [3, 1]]);
});

test('an activity that a dialog leads to comes out from beneath it', async () => {
  announce(limited(1), limited(2));
  const screen = await open(HUB, 'TopFullScreen');
  await open('public/prefabs/Help');
  ActivityHelper.openUIByActivityId(2);
  expect([Invoke.Loader.getScreens(), shownBy(screen)]).toEqual([[screen], ['activity_508_2']]);
});

test('the container of several groups turns to the one that is asked for', async () => {
  announce(limited(1), limited(2), { activityId: 3, type: Type.puzzle, tag: Tag.newHero1 });
  ActivityHelper.openUIByActivityId(3);
  const screen = await opened(HUB);
  run(0.1);
  ActivityHelper.openUIByActivityId(2);
  run(0.1);
  expect(shownBy(screen)).toEqual(['activity_508_2']);
  // As a jump does.
  (hubOf(screen) as limitTimeActivities).init(Tag.newHero1, 'activity_85');
  run(0.1);
  expect(shownBy(screen)).toEqual(['activity_530_3']);
});

test('opened for a red dot, the tabs begin where it is in sight', async () => {
  const waiting = 14;
  announce(...Array.from({ length: 16 }, (_, i) => limited(i + 1)));
  // Only activity 14 has a dot. Nothing is asked for, so activity 1 is chosen and the list scrolls
  // to the dot instead, at index 13.
  vi.spyOn(ReminderProxy, 'getReminderCount').mockImplementation((_, id) => Number(id === waiting));
  const screen = await open(HUB, 'TopFullScreen');
  run(0.1);
  const { view, cellMap } = hubOf(screen).$ui._scrollview.$ScrollViewE;
  const [tab, room] = [cellMap.get(waiting - 1)!, view].map(({ transform }) => transform!.worldRect);
  expect(shownBy(screen)).toEqual(['activity_508_1']);
  expect(tab.y).toBeGreaterThanOrEqual(room.y);
});

test('a container below other screens comes to the front', async () => {
  announce(limited(1), limited(2));
  ActivityHelper.openUIByActivityId(1);
  await opened(HUB);
  await open(NEW_SERVER, 'TopFullScreen');
  ActivityHelper.openUIByActivityId(2);
  // Looked up anew at each call, so the checks don't hold on to a node from before the change of
  // screens.
  const hub = () => Invoke.Loader.findPrefabNode(HUB)!;
  await vi.waitUntil(() => hub().opacity);
  run(0.1);
  expect(shownBy(hub())).toEqual(['activity_508_2']);
});

test('a panel draws what has changed in its activity, once it can be seen', async () => {
  announce(limited(1), limited(2));
  const screen = await open(HUB, 'TopFullScreen');
  run(0.1);
  // With an id given the type is ignored, so 0 will do. Panel 1 stays, but inactive.
  hubOf(screen).setData(0, 2);
  run(0.1);
  const change = (key: string) =>
    push(demo.player('tester', 1), 'on_user_change', { activityData: { [key]: { a: 1 } } });
  await change('508-1');
  // The hidden panel 1 hears of the change but only marks itself outdated.
  expect(drawn).toEqual([1, 2]);
  await change('508-2');
  expect(drawn).toEqual([1, 2, 2]);
  hubOf(screen).setData(0, 1);
  // Switching panel 1 on runs its `onEnable`, which makes up for the missed drawing at once,
  // without another frame.
  expect(drawn).toEqual([1, 2, 2, 1]);
});

test('a new day brings the tabs of new activities, and a new panel for an event that begins again', async () => {
  // Only the real method gives a panel its `renew`, without which the old one would stay for the
  // next run.
  vi.mocked(ActivityUIManager.getInstance().addActivityPanel).mockRestore();
  const RANKING = 'mainScene/prefabs/ActivityPrefab/combatRank/combatRankPrefab';
  await stage(HUB, RANKING);
  await login();
  const [known] = ActivityHelper.getActivitysInfoByType(Type.combatRank);
  // The tag is overridden so that the event appears in this container; its id stays the same
  // throughout.
  const event = { ...known, ...limited(known.activityId, Type.combatRank), endTime: undefined };
  announce({ ...event, startTime: [2026, 1, 1] });
  const screen = await open(HUB, 'TopFullScreen');
  const panel = () => vi.waitUntil(() => screen.findDescendant('combatRankPrefab'));
  const old = await panel();
  run(0.1);
  // The list has to change before the event goes out, since the listeners compare with the list as
  // it is at that moment.
  const nextDay = (...activities: Announced[]) => {
    announce(...activities);
    Invoke.Event.emit(PlayerEvent.dayTurned);
  };

  nextDay({ ...event, startTime: [2026, 1, 1] });
  expect(await panel()).toBe(old);
  // Two things change at once: the later start makes it another run under the same id, so the
  // panel is replaced, and activity 1 lengthens the list of ids, so the tabs are set again.
  nextDay({ ...event, startTime: [2026, 1, 15] }, limited(1));
  expect(old.isValid).toBe(false);
  const next = (await panel()).getComponent<ActivityPanel>('combatRankPrefab')!;
  expect(next.activityId).toBe(event.activityId);
  const tabs = () => hubOf(screen).$ui._scrollview.$ScrollViewE.getScrollviewDatas();
  expect(tabs()).toHaveLength(2);

  // With no activity left, `updateTabList` empties the tabs and destroys the panels instead of
  // choosing one.
  nextDay();
  expect([tabs(), shownBy(screen)]).toEqual([[], []]);
});

test('only the panel that it shows changes the items at the top', async () => {
  announce(limited(1), limited(9));
  const screen = await open(HUB, 'TopFullScreen');
  const items = () => ['_itemNum1', '_itemNum2'].map((name) => hubOf(screen).$ui[name].$itemNum.data?.id);
  const ask = (ids: number[], activityId: number) =>
    Invoke.Event.emit(
      EventKeyEnum.activitie_showmoney,
      ids.map((id) => ({ id })),
      activityId,
    );
  // Activity 9 is in the list but not the current one, so its request is dropped.
  ask([1001, 1002], 9);
  expect(items()).toEqual([3, 2]);
  ask([1001, 1002], 1);
  expect(items()).toEqual([1001, 1002]);
  // An empty list asks for the container's usual pair again.
  ask([], 1);
  expect(items()).toEqual([3, 2]);
});

test('a new server has an order of its own, and its tabs leave other containers alone', async () => {
  const early = (activityId: number, type: Type) => ({ activityId, type, tag: Tag.limitTimeOpenServerActivity });
  announce(early(1, Type.puzzle), early(2, Type.boosChallenge), early(3, Type.tenDaySign));
  const screen = await open(NEW_SERVER, 'TopFullScreen');
  run(0.1);
  // Announced last, yet shown first: with nothing asked for, the container takes the head of its
  // own ordered list.
  expect(shownBy(screen)).toEqual(['activity_533_3']);
  Invoke.Event.emit(EventKeyEnum.wonderfulActivities_selectTab, Type.VIP, Type.VIP);
  // The sign-in that every new player has stands before it.
  tap(hubOf(screen).$ui._scrollview.$ScrollViewE.getNodeItemByIndex(3)!.getChildByName('_btn')!);
  expect(shownBy(screen)).toEqual(['activity_530_1']);
});

test('says which activities have no place to be shown', () => {
  const at = (activityId: number, tag: Tag) => ({ activityId, type: Type.bingo, tag });
  announce(at(1, Tag.newHero), at(2, Tag.christmas));
  const refused = vi.fn();
  // Activity 1 has a tag without a container and 4 was not announced, so both are refused; only 2
  // can be opened.
  expect([1, 2, 4].map((id) => ActivityHelper.openUIByActivityId(id, refused))).toEqual([false, true, false]);
  expect(refused).toHaveBeenCalledTimes(2);
});
