/*
 * Shows the tip for a score of 80 and one reward.
 */
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.$lanternFestivalRewardPrefab.setData({ score: 80, reward: [{ id: 1002, num: 10 }] }, 'lanternFestival'),
);
