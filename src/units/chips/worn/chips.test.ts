import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { cardWearChipPrefab } from './cardWearChipPrefab';

const FOLDER = 'mainScene/prefabs/CardDetails/cardChip/';
const TIP = 'public/prefabs/cardChipTipPrefab';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(`${FOLDER}cardWearChipPrefab`, `${FOLDER}cardPreviewChipPrefab`, TIP));

const part = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];
const cellOf = (node: Node, index: number): Node => part(node, '_items').$ScrollViewE.getNodeItemByIndex(index)!;

test('a chip is compared with the worn one, explains its skills and takes its place', async () => {
  const popup = await open(`${FOLDER}cardWearChipPrefab`, 'Canvas', (node) => {
    const heroData = { ...Invoke.heroData.getDataByIdAlias('h_1')!, selectIndex: 0 };
    node.getComponent<cardWearChipPrefab>('cardWearChipPrefab')!.setData(heroData);
  });
  run(0.1);
  const [best, last] = [cellOf(popup, 0), cellOf(popup, 2)];
  expect([best, last].map((cell) => part(cell, '_labPower').$Label.string)).toEqual(['+1590', '+30']);
  expect(['_icon1', '_icon2'].map((name) => part(last, name).active)).toEqual([true, false]);

  tap(part(last, '_icon1'));
  (await opened(TIP)).destroy();
  tap(part(best, '_btnWear'));
  await expect.poll(() => popup.isValid).toBe(false);
  expect(Invoke.heroData.getHeroWearChipInfo(Invoke.heroData.getDataByIdAlias('h_1')!, 0)?.idAlias).toBe('c_6004');
});

test('rare skills stand first in the preview', async () => {
  const popup = await open(`${FOLDER}cardPreviewChipPrefab`);
  const skills = part(popup, '_items').$ScrollViewE.getScrollviewDatas() as { skill: number }[];
  expect(skills.map(({ skill }) => skill)).toEqual([6105, 6104, 6106, 6103, 6102, 6101]);
});
