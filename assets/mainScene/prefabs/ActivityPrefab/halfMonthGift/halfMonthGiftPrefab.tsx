/*
 * Builds a page with two gift packs, one above the other. The helper `pack` stamps out a row whose
 * text keys and node names end in the pack number, and the default export calls it for 1 and 2.
 */
import { ActivityPage, color, Frame, font, Text, TextButton } from '@kit';
import { halfMonthGiftPrefab } from '@/economy/gifts/halfMonth/halfMonthGiftPrefab';
import type { Piece } from '@/engine';
import { PackDays } from './parts';

const WIDTH = 960;

/**
 * The buy button and `_bought` share one place (x -366, y -56), so showing both at once would
 * overlap them.
 */
const pack = (i: number, y: number): Piece => (
  <Frame name={`pack${i}`} look="row" width={WIDTH} height={240} y={y}>
    <Text lan={`halfMonth_pack${i}`} size={font.head} bold tint={color.gold} x={-366} y={70} width={200} />
    <TextButton
      name={`_btnPreview${i}`}
      lan="halfMonth_preview"
      size={font.small}
      width={190}
      height={46}
      x={-366}
      y={10}
    />
    <TextButton name={`_btnBuy${i}`} label={`_labPrice${i}`} lan="" kind="main" width={190} x={-366} y={-56} />
    <Text name={`_bought${i}`} lan="halfMonth_bought" size={font.body} tint={color.good} x={-366} y={-56} width={190} />
    <PackDays name={`_days${i}`} x={110} />
  </Frame>
);

/**
 * Rows are 240 high, so centres 128 and -124 give spans 8 to 248 and -244 to -4, a gap of 12.
 */
export default (
  <ActivityPage title="halfMonth_title" text="halfMonth_text" time="_timeCoutdown" is={halfMonthGiftPrefab}>
    {pack(1, 128)}
    {pack(2, -124)}
  </ActivityPage>
);
