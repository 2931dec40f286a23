/*
 * Opens the dialog on a staged canvas with an item as its cost, then checks the name and colour
 * shown for that item. A tap on the mask must destroy the dialog while neither button's callback
 * has run.
 */
import { expect, it, vi } from 'vitest';
import { type Node, tap } from '@/engine';
import { run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { tipsPrefab } from './tipsPrefab';

const PREFAB = 'mainScene/prefabs/commonPrefab/tipsPrefab';

it('names what it costs and closes with a tap beside it', async () => {
  const canvas = await stage(PREFAB);
  useTables({ item: [{ id: 3, name: 'Star diamonds', color: 5 }] });
  const answers: string[] = [];
  const answer = () => answers.push('answered');
  tipsPrefab.show({ itemId: 3, num: 200, isModal: true, cbClickL: answer, cbClickR: answer });
  // The prefab arrives asynchronously and, being modal, hangs below `_nodeModal`, so the test
  // polls until it is there.
  const dialog = await vi.waitUntil(() => canvas.getChildByName('_nodeModal/tipsPrefab'));
  run(0.1);
  const part = (name: string): Node => dialog.findDescendant(name)!;
  expect(part('_labCostName').$Label).toMatchObject({ string: 'Star diamonds', color: { r: 254, g: 143, b: 50 } });
  part('_box').active = false;
  tap(part('_mask'));
  expect([dialog.isValid, answers]).toEqual([false, []]);
});
