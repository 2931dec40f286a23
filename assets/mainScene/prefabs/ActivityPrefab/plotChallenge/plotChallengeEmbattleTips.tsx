/*
 * Builds a small titled dialog with one rich text for the hint.
 */
import { Dialog, Rich } from '@kit';
import { plotChallengeEmbattleTips } from '@/modes/challenge/activity/plotChallenge';

export default (
  <Dialog title="plotChallenge_hint" width={680} height={300} is={plotChallengeEmbattleTips}>
    <Rich name="_labTip" width={580} y={-20} />
  </Dialog>
);
