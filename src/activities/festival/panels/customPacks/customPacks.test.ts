import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { newYearsHelper } from './newYearsHelper';
import { newYearsSetPrefab } from './newYearsSetPrefab';

const FOLDER = 'mainScene/prefabs/ActivityPrefab/newYears/';
const PANEL = `${FOLDER}newYearsSetPrefab`;
const CHOICE = `${FOLDER}newYearsOptionalPrefab`;
const REWARDS = 'public/prefabs/getItems';
const ACTIVITY = ActivityType.newyearsSet * 100 + ActivityTag.newyears;
/** Of the rows: a free pack, one for diamonds, two for money. */
const [DIAMONDS, MONEY] = [1, 2];

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(PANEL, CHOICE, REWARDS));

async function show(): Promise<(index: number) => Node> {
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(newYearsSetPrefab)!.setActivityId(ACTIVITY));
  run(0.1);
  return (index) => panel.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(index)!;
}

/** Takes the second of what there is for each place. */
async function choose(row: Node, slots: number): Promise<void> {
  tap(row.findDescendant('_slot0')!);
  const dialog = await opened(CHOICE);
  for (let slot = 0; slot < slots; slot++) {
    tap(dialog.findDescendant(`_slot${slot}`)!);
    run(0.1);
    tap(dialog.findDescendant('_items')!.$ScrollViewE.getNodeItemByIndex(1)!.findDescendant('_nodeClick')!);
  }
  tap(dialog.findDescendant('_btnComplete')!);
  run(0.1);
}

test('a pack is sold once all its places are chosen, and brings what was chosen', async () => {
  const row = await show();
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const diamonds = Invoke.Bag.getPropertyCount(DIAMOND);
  const cores = Invoke.Bag.getPropertyCount(1012);
  tap(row(DIAMONDS).findDescendant('_btnBuy')!);
  expect(toast).toHaveBeenCalledWith('7_activity96');
  await choose(row(DIAMONDS), 2);
  tap(row(DIAMONDS).findDescendant('_btnBuy')!);
  (await opened(REWARDS)).destroy();
  expect(Invoke.Bag.getPropertyCount(DIAMOND)).toBe(diamonds - 300);
  expect(Invoke.Bag.getPropertyCount(1012)).toBe(cores + 30);
  expect(newYearsHelper.getPacks(ACTIVITY)[DIAMONDS].bought).toBe(1);
});

test('a choice lapses when something else stands at its place', async () => {
  const row = await show();
  await choose(row(MONEY), 2);
  const pack = newYearsHelper.getPacks(ACTIVITY)[MONEY];
  expect(newYearsHelper.getChoices(pack)).toEqual({ 0: 1, 1: 1 });
  const [first, second] = pack.slots;
  expect(newYearsHelper.getChoices({ ...pack, slots: [first, [...second].reverse().slice(1)] })).toEqual({ 0: 1 });
});
