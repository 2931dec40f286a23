/*
 * Fills the select dialog with two pools that share one options array, the first with 1103 already
 * chosen.
 */
import { atcSelectPrefab } from '@/activities/turntable/atcSelectPrefab';
import { sample } from '../../../../../tools/preview/sample';

/**
 * Index 0 is falsy, so the first option gets Infinity left and the others get 1, 2 and 3.
 */
const options = [1102, 1103, 23401, 1023].map((id, i) => ({ id, item: { id, num: i + 1 }, left: i || Infinity }));

export default sample((node) =>
  node.getComponent(atcSelectPrefab)!.setData(
    [
      { title: 'turntable_pool1', options, chosen: 1103, isPool: true },
      { title: 'turntable_pool2', options, isPool: true },
    ],
    1,
    () => {},
  ),
);
