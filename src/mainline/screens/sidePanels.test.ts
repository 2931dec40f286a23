import { beforeEach, expect, test } from 'vitest';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/';
const [MAX, MINI] = [`${FOLDER}mainLineMaxPrefab`, `${FOLDER}mainLineMiniPrefab`];

beforeEach(() => stage(MAX, MINI));

test('the task panel folds and unfolds, and remembers its form', async () => {
  const [max, mini] = [await open(MAX, 'Canvas'), await open(MINI, 'Canvas')].map(
    (node: Node) => node.getComponent(Diza)!.$ui,
  );
  // Without tasks of the growth road there is nothing to see.
  max._img_mapInfoBg.active = max._img_arrow.active = mini._img_mapInfoBg.active = true;
  const places = () => [max._img_mapInfoBg.x, mini._img_mapInfoBg.x];
  tap(max._img_arrow);
  run(0.6);
  expect([...places(), StorageEx.getInt('mainLineaction')]).toEqual([-300, 50, 2]);
  tap(mini._img_mapInfoBg);
  run(0.6);
  expect([...places(), StorageEx.getInt('mainLineaction')]).toEqual([0, 0, 1]);
  Invoke.Event.emit('new_world_hide_action');
  expect([max._img_mapInfoBg.active, mini._img_mapInfoBg.active]).toEqual([false, false]);
});
