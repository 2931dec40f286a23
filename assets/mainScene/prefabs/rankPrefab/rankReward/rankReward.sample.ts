/*
 * Fills the reward dialog for totalCombat with the tab list from the helper.
 */
import { rankReward } from '@/rankings/rankReward';
import { rankTabHelper } from '@/rankings/rankTabHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(rankReward)!.setData('totalCombat', rankTabHelper.getRankRewardTabList('')),
);
