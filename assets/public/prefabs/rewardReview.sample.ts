import { rewardReview } from '@/bag/rewardReview';
import { sample } from '../../../tools/preview/sample';

const rewards = [
  { id: 3, num: 300 },
  { id: 1102, num: 5 },
  { id: 1013, num: 10 },
];

export default sample((node) =>
  node.getComponent(rewardReview)!.setData({ rewards, strTitle: 'getItems_preview', strTip: 'item_1102_text' }),
);
