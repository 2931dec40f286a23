import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { chipAttributes } from '@/units/chips/chipAttributes';
import { chipSetHelper, christmasSetLockHelper } from './chipSetHelper';
import { christmasSetPrefab } from './christmasSetPrefab';

const PANEL = 'mainScene/prefabs/ActivityPrefab/christmas/christmasSetPrefab';
const QUESTION = 'mainScene/prefabs/assemblingPrefab/asToastPrefab';
const REWARDS = 'public/prefabs/getItems';
const ACTIVITY = ActivityType.christmasSet * 100 + ActivityTag.labourDay;

await useDemo();
beforeAll(() => login());

test('a chip is made, recast but for what is locked, and taken as it was shown once the player has decided', async () => {
  await stage(PANEL, QUESTION, REWARDS);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const panel = await open(PANEL, 'Canvas', (node) => node.getComponent(christmasSetPrefab)!.setActivityId(ACTIVITY));
  run(0.1);
  const press = (name: string, under: Node = panel): void => {
    tap(under.findDescendant(name)!);
    run(0.1);
  };
  const chip = () => chipSetHelper.getChip(ACTIVITY)!;
  const answer = async (): Promise<void> => press('_btnR', await opened(QUESTION));

  press('_btnSet');
  await vi.waitFor(() => expect(chip()).toBeDefined());
  run(0.5);
  const side = panel.findDescendant('_attributes')!;
  const { attr: old } = structuredClone(chip());
  press('_btnRecast', side);
  await vi.waitFor(() => expect(chip().reloadAttr).not.toEqual([]));
  run(0.5);
  press('_btnOld', side);
  await vi.waitFor(() => expect(chip()).toMatchObject({ attr: old, reloadAttr: [] }));
  run(0.5);
  const slot = side.findDescendant('_slots')!.$ScrollViewE.getNodeItemByIndex(2)!;
  press('_btnLock', slot);
  await answer();
  const { attr } = structuredClone(chip());
  press('_btnRecast', side);
  await vi.waitFor(() => expect(chip().reloadAttr).toHaveLength(attr.length));
  run(0.5);
  expect(chip().reloadAttr[2]).toEqual(attr[2]);
  expect(chip().reloadAttr).not.toEqual(attr);

  press('_getRewardBtn');
  expect(toast).toHaveBeenLastCalledWith('7_activity121');
  const { reloadAttr } = structuredClone(chip());
  press('_btnNew', side);
  await vi.waitFor(() => expect(chip().attr).toEqual(reloadAttr));
  run(0.5);
  const { attr: shown, skill } = structuredClone(chip());
  press('_getRewardBtn');
  await answer();
  (await opened(REWARDS)).destroy();
  const taken = Invoke.chipData.getDatas().at(-1)!;
  expect(chipAttributes(taken.id)).toEqual(shown);
  expect(taken.skill).toEqual(skill);
  expect(panel.findDescendant('_haveLayer')!.active).toBe(false);
});

test('a locked place is free again when the event begins again', () => {
  const { startTime = [], ...activity } = ActivityHelper.getActivityInfoById(ACTIVITY)!;
  christmasSetLockHelper.set(ACTIVITY, 'attr', 2);
  ActivityHelper.ChangeActivityList({ activityList: [{ ...activity, startTime: startTime.with(0, 2000) }] });
  expect(christmasSetLockHelper.get(ACTIVITY, 'attr')).toBeUndefined();
});
