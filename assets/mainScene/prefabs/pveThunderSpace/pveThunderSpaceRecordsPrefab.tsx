/*
 * Lays out a dialog with a list of records, each showing a player, a note and a value beside
 * buttons for the figures and the video. pveThunderSpaceRecordsPrefab sits on the dialog and
 * pveThunderSpaceRecordsItemPrefab on each row.
 */
import { color, Dialog, Frame, font, Head, List, Text, TextButton } from '@kit';
import { pveThunderSpaceRecordsItemPrefab, pveThunderSpaceRecordsPrefab } from '@/modes/pve/thunder_space/floorPopups';

/**
 * A row takes 96 + 8 = 104, so about four and a half records are visible at once.
 */
const ROW = { width: 820, height: 96 } as const;

const Row = (
  <Frame name="pveThunderSpaceRecordsItemPrefab" look="row" {...ROW} is={pveThunderSpaceRecordsItemPrefab}>
    <Head x={-356} scaleX={0.74} scaleY={0.74} />
    <Text name="_labName" bold align="left" x={-300} width={170} />
    <Text name="_labNote" lan="" size={font.small} tint={color.gold} x={-20} y={16} width={200} />
    <Text name="_labValue" lan="" size={font.small} x={-20} y={-16} width={200} />
    <TextButton name="_btnDetail" lan="record_figures" size={font.small} width={130} height={48} x={180} />
    <TextButton name="_btnVideo" lan="record_watch" size={font.small} width={130} height={48} x={324} />
  </Frame>
);

/**
 * `_none` lies over the middle of the list and starts visible, so it has to be hidden when there
 * are records.
 */
export default (
  <Dialog title="" width={900} height={600} is={pveThunderSpaceRecordsPrefab}>
    <List name="_records" width={ROW.width} height={470} y={-30} space={ROW.height + 8} cell={Row} />
    <Text name="_none" lan="anni_noLeast" tint={color.soft} width={500} />
  </Dialog>
);
