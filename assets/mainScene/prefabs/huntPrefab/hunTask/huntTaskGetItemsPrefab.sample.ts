/*
 * Shows the reward screen of a hunt task with three items.
 */
import { getItems } from '@/bag/getItems';
import { sample } from '../../../../../tools/preview/sample';

const rewards = {
  getItemList: [
    { id: 8960, num: 600 },
    { id: 3, num: 60 },
    { id: 2, num: 30_000 },
  ],
  rewardFetterLev: 3,
};

/**
 * Asks for `getItems`, so the node needs that component or one derived from it.
 */
export default sample((node) => node.getComponent(getItems)!.setData(rewards));
