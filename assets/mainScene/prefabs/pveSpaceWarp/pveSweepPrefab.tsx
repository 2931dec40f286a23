/*
 * Lays out the dialog that confirms a sweep: title, progress line, one row of five reward columns
 * and the number of sweeps, above a fixed hint and two buttons. `_cancel` and `_qure` are the node
 * names of the left and right button; pveSweepPrefab is the component.
 */
import { color, Dialog, font, ItemList, Text, TextButton } from '@kit';
import { pveSweepPrefab } from '@/modes/pve/space_warp/pveSweepPrefab';

export default (
  <Dialog width={620} height={400} is={pveSweepPrefab}>
    <Text name="_labTitle" lan="" size={font.title} bold y={158} width={460} />
    <Text name="_labProgress" lan="" size={font.small} tint={color.soft} y={108} width={500} />
    <ItemList name="_rewards" columns={5} lines={1} size={92} y={28} />
    <Text name="_labSweeps" bold tint={color.gold} y={-48} width={200} />
    <Text lan="fort_sweepOrder" size={font.small} tint={color.soft} y={-82} width={560} />
    <TextButton name="_cancel" lan="3_common1" x={-120} y={-134} />
    <TextButton name="_qure" lan="spaceTime_sweep" kind="main" x={120} y={-134} />
  </Dialog>
);
