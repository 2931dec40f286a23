/*
 * Lays out the start notice: a fixed text, a rank line and a watch button, driven by two
 * behaviours on the same dialog, pvpEliteStart and unfolding.
 */
import { Dialog, font, Text, TextButton, unfolding } from '@kit';
import { pvpEliteStart } from '@/modes/elite/notices';

export default (
  <Dialog title="5_pvpElite7" width={620} height={360} is={[pvpEliteStart, unfolding]}>
    <Text lan="elite_startText" y={50} width={520} />
    <Text name="_labRank" lan="" size={font.small} y={0} width={520} />
    <TextButton name="_btnGo" lan="elite_watch" kind="main" width={220} y={-100} />
  </Dialog>
);
