/*
 * Opens the driver view with driver 7002 and checks which rows are filled and what two of them
 * say.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { login } from '@/testing/login';
import { open, stage } from '@/testing/stage';
import { itemPilot } from './itemPilot';

await useDemo();
const PATH = 'mainScene/prefabs/bagPrefab/itemPilot';

beforeAll(async () => {
  await login();
  await stage(PATH);
});

test('a pilot with gaps between the skills shows what there is in the first rows', async () => {
  const { $ui } = (
    await open(PATH, 'Canvas', (node) => node.getComponent(itemPilot)!.setData({ id: 7002 }, true))
  ).getComponent(itemPilot)!;
  // Gives the numbers of the active rows: [1, 2] for the skills means that they fill the first
  // rows without a gap, and rows 3 and 4 are off.
  const shown = (name: string) => [1, 2, 3, 4].filter((row) => $ui[name + row].active);
  expect(shown('_attrItem')).toEqual([1, 2, 3]);
  expect(shown('_nodeSkill')).toEqual([1, 2]);
  expect($ui._attrItem2.getChildByName('txt_proValue')!.$Label.string).toBe('暴击率：+3%');
  expect($ui._nodeSkill2.getChildByName('txt_skillDes')!.$Label.string).toContain('伤害提升15%');
  expect($ui._btn_close.active).toBe(false);
});
