/*
 * Previews the item with id 1014, num 3 and gou set to true.
 */
import { itemIconGouPrefab } from '@/bag/itemIconGouPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemIconGouPrefab)!.setData({ id: 1014, num: 3, gou: true }));
