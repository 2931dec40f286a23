/*
 * Plays one path through the companion pool on staged prefabs: a free draw is refused without a
 * wish, a robot is chosen in the popup, and the same button then draws for free. The steps build
 * on each other, so their order matters.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { poolState } from './activityPool';
import { buildActivityPibruaPrefab } from './buildActivityPibruaPrefab';

const PAGE = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildActivityPibruaPrefab';
const CHOICE = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildActivitySelItemPrefab';
const ID = ActivityType.pibruaBuild * 10;

await useDemo();
beforeAll(() => login());

test('players wish for a robot first; then the first draw of the day is free', async () => {
  await stage(PAGE, CHOICE);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const page = await open(PAGE, 'Canvas', (node) => node.getComponent(buildActivityPibruaPrefab)!.setActivityId(ID));
  run(0.1);
  const { _hero_name2, _btnSetHero, _wishFree } = page.getComponent(buildActivityPibruaPrefab)!.$ui;
  tap(_wishFree);
  expect(toast).toHaveBeenLastCalledWith('11_activity188');

  tap(_btnSetHero);
  const choice = await opened(CHOICE);
  run(0.1);
  // Index 1 is taken because the popup preselects entry 0 when there is no wish; the name below
  // thus shows that the tap counted.
  tap(choice.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(1)!.findDescendant('_nodeClick')!);
  tap(choice.findDescendant('_qure')!);
  await vi.waitUntil(() => !choice.isValid);
  expect(_hero_name2.$Label.string).toBe('铆钉');

  // Read before the draw, so that an equal balance afterwards proves it cost no diamonds.
  const diamonds = Invoke.Bag.getItemCount(DIAMOND);
  tap(_wishFree);
  await vi.waitUntil(() => !_wishFree.active);
  // The 24 is a total, so it depends on the demo player's earlier draws.
  expect([poolState(ID).totalCount, Invoke.Bag.getItemCount(DIAMOND)]).toEqual([24, diamonds]);
  toast.mockRestore();
});
