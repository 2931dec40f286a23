/*
 * Opens the reward dialog with the activity id that waveChallengeHelper gives at that moment.
 */
import { waveChallengeHelper } from '@/modes/challenge/activity/waveChallengeHelper';
import { waveChallengeRewardPrefab } from '@/modes/challenge/activity/waveChallengeRewardPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(waveChallengeRewardPrefab)!.setData(waveChallengeHelper.getActivityId()),
);
