import { itemIconSelect } from '@/bag/itemIconSelect';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(itemIconSelect)!.setData({ id: 1014, num: 3 }, 0, [], { selectMap: { 0: true }, cb() {} }),
);
