/*
 * Wraps the shared podium in a dialog, with one button below it that leads on to the bracket.
 */
import { Dialog, ElitePodium, TextButton } from '@kit';
import { pvpEliteRank123 } from '@/modes/elite/notices';

export default (
  <Dialog title="elite_podium" width={800} height={480} is={pvpEliteRank123}>
    <ElitePodium y={20} />
    <TextButton name="_btnGo" lan="elite_bracket" kind="main" width={220} y={-170} />
  </Dialog>
);
