/*
 * Asks for confirmation before resolving, with a text and an item icon. The dialog is not
 * closable, which leaves the cancel and confirm buttons as its visible ways out.
 */
import { Dialog, ItemIcon, Rich, TextButton } from '@kit';
import { reinforceResolvePreview } from '@/fleet/reinforce/resolve/reinforceResolvePreview';

export default (
  <Dialog title="reinforce_resolve" width={640} height={420} closable={false} is={reinforceResolvePreview}>
    <Rich name="_txt_richtext" width={540} y={90} />
    <ItemIcon size={110} y={-14} />
    <TextButton name="_btnCancel" lan="3_common1" width={200} x={-120} y={-146} />
    <TextButton name="_btnSure" lan="3_common2" kind="main" width={200} x={120} y={-146} />
  </Dialog>
);
