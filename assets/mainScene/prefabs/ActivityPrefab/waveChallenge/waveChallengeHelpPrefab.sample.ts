/*
 * Opens the help dialog with the activity id that waveChallengeHelper gives at that moment.
 */
import { waveChallengeHelper } from '@/modes/challenge/activity/waveChallengeHelper';
import { waveChallengeHelpPrefab } from '@/modes/challenge/activity/waveChallengeHelpPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(waveChallengeHelpPrefab)!.setData(waveChallengeHelper.getActivityId()),
);
