/*
 * Dialog for opening a slot: a rich text tip, a cost with its icon and count, and one confirm
 * button.
 */
import { Dialog, font, OwnedCost, Rich, TextButton } from '@kit';
import { syncUnlock } from '@/units/sync/slots/syncUnlock';

export default (
  <Dialog title="sync_open" width={640} height={380} is={syncUnlock}>
    <Rich name="_labTip" size={font.body} y={52} width={540} />
    <OwnedCost icon="_imgCost" count="_labCost" x={16} y={-38} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-120} />
  </Dialog>
);
