import { itemIconMin } from '@/bag/itemIconMin';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemIconMin)!.setData({ id: 3 }));
