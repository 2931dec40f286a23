import { rankReward } from '@/modes/rank/rankReward';
import { rankTabHelper } from '@/modes/rank/rankTabHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(rankReward)!.setData('totalCombat', rankTabHelper.getRankRewardTabList('')),
);
