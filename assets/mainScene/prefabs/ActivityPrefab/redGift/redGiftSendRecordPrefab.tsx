/*
 * Lays out a dialog with a scrolling list of rows, a text line above it and a none-sent text
 * placed within the list's area.
 */
import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { redGiftSendRecordItemPrefab } from '@/activities/general/redGift/redGiftSendRecordItemPrefab';
import { redGiftSendRecordPrefab } from '@/activities/general/redGift/redGiftSendRecordPrefab';

/**
 * Read by both the row and the list, so a size change stays in step: the list takes the row's
 * width and spaces rows 64 + 8 = 72 apart, leaving a gap of 8.
 */
const ROW = { width: 620, height: 64 };

const cell = (
  <Frame name="redGiftSendRecordItemPrefab" look="row" {...ROW} is={redGiftSendRecordItemPrefab}>
    <Text name="_labTime" size={font.body} align="left" x={-290} width={280} />
    <Text name="_labLeft" size={font.body} bold tint={color.gold} x={60} width={100} />
    <TextButton name="_btnDetail" lan="redGift_detail" size={font.small} width={120} height={44} x={234} />
  </Frame>
);

export default (
  <Dialog title="redGift_record" width={700} height={560} is={redGiftSendRecordPrefab}>
    <Text name="_labNum" lan="" size={font.small} tint={color.soft} y={196} width={400} />
    <List name="_scrollview" width={ROW.width} height={420} y={-44} space={ROW.height + 8} cell={cell} />
    <Text name="_img_noBag" lan="redGift_noneSent" size={font.body} tint={color.soft} y={-20} />
  </Dialog>
);
