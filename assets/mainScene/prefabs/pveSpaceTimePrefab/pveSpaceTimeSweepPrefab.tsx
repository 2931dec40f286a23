/*
 * Lays out a small dialog for confirming a sweep: a title, a count line and a single five-column
 * row of rewards above a cancel and a confirm button. The behaviour comes from
 * pveSpaceTimeSweepPrefab, attached to the dialog through `is`.
 */
import { color, Dialog, font, ItemList, Text, TextButton } from '@kit';
import { pveSpaceTimeSweepPrefab } from '@/modes/pve/space_time/pveSpaceTimeSweepPrefab';

export default (
  <Dialog width={620} height={380} is={pveSpaceTimeSweepPrefab}>
    <Text name="_labTitle" lan="" size={font.title} bold y={148} width={460} />
    <Text name="_labCount" lan="" size={font.small} tint={color.soft} y={92} width={500} />
    <ItemList name="_rewards" columns={5} lines={1} size={92} y={10} />
    <TextButton name="_btnCancel" lan="3_common1" x={-120} y={-128} />
    <TextButton name="_btnSure" lan="spaceTime_sweep" kind="main" x={120} y={-128} />
  </Dialog>
);
