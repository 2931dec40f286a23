/*
 * Tells the player that they are not in the elite matches, with a rank text and a button to watch
 * instead.
 */
import { Dialog, font, Text, TextButton } from '@kit';
import { pvpEliteNotMatch } from '@/modes/elite/notices';

export default (
  <Dialog title="pvpHub_elite" width={620} height={360} is={pvpEliteNotMatch}>
    <Text lan="elite_notIn" y={50} width={520} />
    <Text name="_labRank" lan="" size={font.small} y={0} width={520} />
    <TextButton name="_btnGo" lan="elite_watch" kind="main" width={220} y={-100} />
  </Dialog>
);
