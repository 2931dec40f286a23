/*
 * Previews newWorldBuyPrefab with one fixed record, handed over through setData.
 */
import { newWorldBuyPrefab } from '@/mainline/newWorld/newWorldBuyPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(newWorldBuyPrefab)!.setData({ id: 1001, num: 7, buyCount: 4, index: 0 }),
);
