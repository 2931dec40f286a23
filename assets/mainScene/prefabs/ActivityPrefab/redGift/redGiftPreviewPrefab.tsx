/*
 * Lays out the dialog of envelopes that can be opened. Each row shows a picture, two texts and a
 * grab button, and a send button stands below the list. An empty-state text lies in the list's
 * area.
 */
import { color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { redGiftPreviewItem } from '@/activities/general/redGift/redGiftPreviewItem';
import { redGiftPreviewPrefab } from '@/activities/general/redGift/redGiftPreviewPrefab';

/**
 * Row size, shared by the cell and the list; the list adds 8 to the height as the gap between
 * rows, 92 in all.
 */
const ROW = { width: 620, height: 84 };

const cell = (
  <Frame name="redGiftPreviewItem" look="row" {...ROW} is={redGiftPreviewItem}>
    <Image path="mainScene/img/city/redGift" width={62} height={62} x={-262} />
    <Text name="_labName" lan="" size={font.body} bold align="left" x={-214} y={14} width={320} />
    <Text name="_labLeft" lan="" size={font.small} tint={color.soft} align="left" x={-214} y={-16} width={320} />
    <TextButton name="_btnGrab" lan="redGift_open" kind="main" size={font.small} width={136} height={48} x={224} />
  </Frame>
);

export default (
  <Dialog title="redGift_grab" width={700} height={560} is={redGiftPreviewPrefab}>
    <List name="_scrollview" width={ROW.width} height={360} y={8} space={ROW.height + 8} cell={cell} />
    <Text name="_img_noBag" lan="redGift_none" size={font.body} tint={color.soft} y={20} />
    <TextButton name="_btnSend" lan="redGift_send" width={220} height={54} y={-222} />
  </Dialog>
);
