/*
 * Opens the daily reward window with the activity id that waveChallengeHelper gives at that
 * moment.
 */
import { waveChallengeDailyRewardPrefab } from '@/modes/challenge/activity/waveChallengeDailyRewardPrefab';
import { waveChallengeHelper } from '@/modes/challenge/activity/waveChallengeHelper';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(waveChallengeDailyRewardPrefab)!.setData(waveChallengeHelper.getActivityId()),
);
