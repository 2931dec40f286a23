import { resInfoItem } from '@/bag/resInfoItem';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(resInfoItem)!.setData({ itemId: 3 }));
