/*
 * Dialog for ending a cooldown: a time, a rich text tip, a cost and one button. OwnedCost takes
 * the node names for its icon and count as strings.
 */
import { color, Dialog, font, OwnedCost, Rich, Text, TextButton } from '@kit';
import { syncCleanCD } from '@/units/sync/slots/syncCleanCD';

export default (
  <Dialog title="sync_cooling" width={600} height={400} is={syncCleanCD}>
    <Text name="_labTime" lan="" size={40} bold tint={color.gold} y={84} />
    <Rich name="_labTip" size={font.body} y={18} width={500} />
    <OwnedCost icon="_imgCost" count="_labCost" x={16} y={-48} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={220} height={58} y={-130} />
  </Dialog>
);
