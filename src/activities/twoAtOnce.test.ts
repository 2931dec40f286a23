/*
 * Runs two activities of the same kind side by side and checks that panels, helpers and requests
 * keep them apart. The list of activities is replaced by the first one of a kind and a copy with
 * the next id, and each panel is told its id as it opens. Several tests open both panels, return
 * to the first and look at what it shows or does. A helper that remembered just the kind, or the
 * panel opened last, would mix the two up here. Each test starts from a fresh login.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { halfMonthGiftHelper } from '@/economy/gifts/halfMonth/halfMonthGiftHelper';
import { halfMonthItem2 } from '@/economy/gifts/halfMonth/halfMonthItem2';
import { type Node, tap } from '@/engine';
import { ArenaStep } from '@/modes/challenge/simulate/simulateHelper';
import { simulateHeroItemPrefab } from '@/modes/challenge/simulate/simulateHeroItemPrefab';
import { connectorHelper } from '@/net/connectorHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, type ActivityInfo, ActivityType as Type } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { showPanel } from '@/ui/widgets/showPanel';
import { redGiftHelper } from './general/redGift/redGiftHelper';
import { redGiftPreviewItem } from './general/redGift/redGiftPreviewItem';
import { activitySevenTaskHelper } from './general/sevenTasks/activitySevenTaskHelper';

const at = (panel: string): string => `mainScene/prefabs/ActivityPrefab/${panel}`;

await useDemo();
// The list of activities and the user's data are changed by the tests, so each begins with a login
// of its own.
beforeEach(() => login());
afterEach(() => vi.restoreAllMocks());

/** Has another activity of the kind run as well, which differs as given. */
function runTwo<T extends Type>(type: T, other: Partial<ActivityInfo<T>> = {}): number[] {
  // The kind must already have an activity after the login, as the copy is made from it.
  const [first] = ActivityHelper.getActivitysInfoByType(type);
  // The id is set after `other` is spread, so it is the next one whatever `other` holds: 7 gives 7
  // and 8. Values that `other` doesn't replace are shared by reference, so a test must copy an
  // array before it changes it.
  const both = [first, { ...first, ...other, activityId: first.activityId + 1 }];
  ActivityHelper.ChangeActivityList({ activityList: both });
  return both.map(({ activityId }) => activityId);
}

/**
 * Handed to `open`, which gets the new panel's node through it. Without an id of its own a panel
 * could not tell which of the two it stands for.
 */
const giving = (activityId: number) => (node: Node) => node.getComponent(ActivityPanel)!.setActivityId(activityId);

/** Looks at both, and at the first again, as in the containers. Gives their panels. */
async function lookAtBoth<T extends Type>(
  path: string,
  type: T,
  state: object,
  other?: Partial<ActivityInfo<T>>,
): Promise<Node[]> {
  const both = runTwo(type, other);
  // Both panels live in one slot, each under a child named after its id. That lets `showPanel`
  // switch between them by name.
  const room = Invoke.Loader.addSlot(await stage(path), 'room');
  const panels: Node[] = [];
  for (const activityId of both) {
    // The state is stored under kind and id together, so the same state for both still makes two
    // separate records.
    Invoke.userData.setUserInfo({ activityData: { [`${type}-${activityId}`]: state } });
    // Has to come before `open`, which takes the child of that name as its parent.
    showPanel(room, `${activityId}`, () => {});
    panels.push(await open(path, room.getChildByName(`${activityId}`)!, giving(activityId)));
  }
  // Back to the first without opening it anew: whatever a helper remembers from the second must
  // give way now. The run of 0.3 seconds lets the switch take effect before a test taps.
  showPanel(room, `${both[0]}`, () => {});
  run(0.3);
  return panels;
}

test('two packs for half a month: each shows its own goods, and what is claimed in one is not in the other', async () => {
  const { dataList } = ActivityHelper.getActivitysInfoByType(Type.halfMoonGiftBag)[0];
  // Only the first pack's goods differ: the copy offers there what the original has in its second
  // pack. The two panels can thus be told apart by a single item.
  const dearer = { dataList: { ...dataList, pack1Reward: dataList.pack2Reward } };
  const pack = at('halfMonthGift/halfMonthGiftPrefab');
  const panels = await lookAtBoth(pack, Type.halfMoonGiftBag, { oneStatus: true }, dearer);
  // Index 1 is the second entry of each panel, which is compared with entry 1 of the matching
  // reward list.
  const [day, otherDay] = panels.map((panel) => panel.getComponentsInChildren(halfMonthItem2)[1]);
  expect([day.data!.data, otherDay.data!.data]).toEqual([dataList.pack1Reward[1].item, dataList.pack2Reward[1].item]);
  // The request is stubbed, so the tap is counted but nothing is sent.
  const request = vi.spyOn(connectorHelper, 'request').mockReturnValue();
  tap(day.$ui._btnReceive);
  expect(request).toHaveBeenCalledOnce();
});

// Each row has a kind, the path of its panel and a getter for the id its helper now works with.
// The getter is called twice, before and after the upper page goes.
test.each([
  [Type.halfMoonGiftBag, at('halfMonthGift/halfMonthGiftPrefab'), () => halfMonthGiftHelper.getActivity()?.activityId],
  [Type.ActivitySeven, at('activity_seven/activity_seven'), activitySevenTaskHelper.getActivityId],
] as const)(
  'an activity of kind %d is shown itself again once a page with another one has closed',
  async (...given) => {
    const [type, path, getShown] = given;
    const [first, second] = runTwo(type);
    await stage(path);
    await open(path, 'TopFullScreen', giving(first));
    // The second activity's panel is put inside another full page, so destroying that page takes
    // the panel with it while the first is still open below.
    const above = await open('mainScene/prefabs/bagPrefab/bagPrefab', 'TopFullScreen');
    await open(path, above, giving(second));
    // Read before the page is destroyed: it must be the second id now and the first one
    // afterwards.
    const shown = getShown();
    above.destroy();
    expect([shown, getShown()]).toEqual([second, first]);
  },
);

test('two challenges of seven days: their days open apart from each other', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow');
  // Copied, because the first activity holds this very array and would otherwise start later as
  // well.
  const startTime = [...ActivityHelper.getActivitysInfoByType(Type.ActivitySeven)[0].startTime!];
  startTime[2] += 2;
  const panels = await lookAtBoth(at('activity_seven/activity_seven'), Type.ActivitySeven, {}, { startTime });
  // The first activity was shown last, so the helper counts from its start and not from the later
  // one.
  expect(activitySevenTaskHelper.getActivityStartDay()).toBe(4);
  // Index 2 is the third day, which is open on day 4. The other activity starts two days later and
  // would not be that far, so going by its start would bring up a toast.
  tap(panels[0].findDescendant('_days')!.$ScrollViewE.getNodeItemByIndex(2)!.getChildByName('_btn')!);
  expect(toast).not.toHaveBeenCalled();
});

test('two simulated arenas: a unit is picked for one of them', async () => {
  const state = { step: ArenaStep.start, heroTeamMap: { 1: [20401], 2: [20402], 3: [20405] } };
  const panels = await lookAtBoth(at('simulate/simulatePrefab'), Type.simulate, state);
  // The tap goes to the first panel after both were opened with equal teams, so only the id can
  // decide which one changes.
  tap(panels[0].findDescendant('_hero0')!.findDescendant('_btn')!);
  const isPicked = (panel: Node) => panel.getComponentsInChildren(simulateHeroItemPrefab)[0].$ui._select.active;
  expect(panels.map(isPicked)).toEqual([true, false]);
});

test('two events of red envelopes: players grab those of the one from which they come', async () => {
  const [first, second] = runTwo(Type.redGift);
  const [envelope] = redGiftHelper.getGrabbable(first);
  // The same envelope is given to the second event under the key "own". Its content equals one of
  // the first event's, so the key alone shows where the preview took it from.
  redGiftHelper.mergeBagData({ [second]: { redEnvolopeMap: { own: envelope } } });
  await stage(at('redGift/redGiftPrefab'));
  const panel = await open(at('redGift/redGiftPrefab'), 'Canvas', giving(second));
  tap(panel.findDescendant('_btnPreview')!);
  const preview = await opened(at('redGift/redGiftPreviewPrefab'));
  // The whole list is compared: an envelope of the first event beside "own" would fail as well.
  expect(preview.getComponentsInChildren(redGiftPreviewItem).map(({ data }) => data!.key)).toEqual(['own']);
});
