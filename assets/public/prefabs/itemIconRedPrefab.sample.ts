import { itemIconRedPrefab } from '@/bag/itemIconRedPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemIconRedPrefab)!.setData({ id: 1014, num: 3, red: true }));
