/*
 * Lays out the dialog that buys a missing item and learns with it: the item's icon and name, a
 * framed box with the amount and the price, and one button.
 */
import { Dialog, Frame, font, ItemIcon, Rich, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { carrierScienceBuyPrefab } from '@/fleet/carrier/science/carrierScienceBuyPrefab';

/**
 * The picture of the currency ends at -116 + 17 = -99, and the left-aligned price starts at -92,
 * so a longer price grows to the right, away from the picture.
 */
export default (
  <Dialog title="science_buy" width={560} height={420} mask="_img_mask" closable={false} is={carrierScienceBuyPrefab}>
    <ItemIcon size={96} y={70} />
    <Text name="_txt_goodName" lan="" size={font.head} bold y={2} width={420} />
    <Frame look="row" width={420} height={84} y={-62}>
      <Text name="_txt_num" lan="" size={font.small} bold y={20} width={390} />
      <node name="_img_score" width={34} height={34} x={-116} y={-18}>
        <Sprite />
      </node>
      <Rich name="_txt_gold" size={font.small} align="left" x={-92} y={-18} width={290} />
    </Frame>
    <TextButton name="_btn_buy" lan="science_buyAndLearn" kind="main" width={240} y={-152} />
  </Dialog>
);
