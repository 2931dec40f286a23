import { itemPilot } from '@/bag/itemPilot';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemPilot)!.setData({ id: 7003 }));
