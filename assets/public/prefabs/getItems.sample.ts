import { getItems } from '@/bag/getItems';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(getItems)!.setData({
    getItemList: [
      { id: 2, num: 120_000 },
      { id: 3, num: 60 },
      { id: 1003, num: 15 },
      { id: 1014, num: 2 },
      { id: 21401, num: 1 },
      { id: 2, num: 30_000 },
    ],
  }),
);
