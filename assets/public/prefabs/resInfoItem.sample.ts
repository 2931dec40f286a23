import { resInfoItem } from '@/player/bag/resInfoItem';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(resInfoItem)!.setData({ itemId: 3 }));
