/*
 * Shows the challenge ranking by reusing the pveFort rank layout and adding a rewards button in
 * the lower right corner.
 */
import { Screen, TextButton } from '@kit';
import { spaceChallengeRank } from '@/modes/challenge/activity/spaceChallenge';
import { PveFortRank } from '../../rankPrefab/pveFortRank/pveFortRank';

export default (
  <Screen title="8_spaceChallenge_6" is={spaceChallengeRank}>
    <PveFortRank name="_pveFortRank" y={-30} />
    <TextButton name="_btnReward" lan="8_spaceChallenge_5" kind="main" width={180} x={520} y={-280} />
  </Screen>
);
