/*
 * Lays out the dialog that confirms a sweep, with a grade, a single row of four reward columns and
 * a line for what is left. `_cancel` is the left button and `_qure` the highlighted right one.
 */
import { color, Dialog, font, ItemList, Text, TextButton } from '@kit';
import { pveThunderSweepPrefab } from '@/modes/pve/thunder_space/floorPopups';

export default (
  <Dialog title="anni_sweep" width={600} height={420} is={pveThunderSweepPrefab}>
    <Text name="_labGrade" lan="" size={font.head} bold tint={color.gold} y={100} width={480} />
    <ItemList name="_rewards" columns={4} lines={1} size={92} y={20} />
    <Text name="_labLeft" lan="" size={font.small} y={-70} width={400} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-144} />
    <TextButton name="_qure" lan="anni_sweep" kind="main" x={110} y={-144} />
  </Dialog>
);
