import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemInfoOtherPrefab)!.setData({ id: 1022 }));
