/*
 * Builds a claim dialog whose rows have no progress bar, with separate components for the dialog
 * and the row.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import {
  waveChallengeRewardItemPrefab,
  waveChallengeRewardPrefab,
} from '@/modes/challenge/activity/waveChallengeRewardPrefab';

const cell = (
  <ClaimRow name="waveChallengeRewardItemPrefab" ahead="_ahead" hasBar={false} is={waveChallengeRewardItemPrefab} />
);

export default <ClaimDialog title="wave_rewards" cell={cell} is={waveChallengeRewardPrefab} />;
