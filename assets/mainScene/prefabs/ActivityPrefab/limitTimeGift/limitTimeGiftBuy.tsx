import { color, font, GiftDialog, Text, TextButton } from '@kit';
import { limitTimeGiftBuy } from '@/activities/general/limitTimeGiftBuy';
import { Sprite } from '@/engine';

export default (
  <GiftDialog hasIcon is={limitTimeGiftBuy}>
    <Text name="_common_text_1" lan="gift_price" size={font.small} tint={color.soft} align="right" x={-130} y={-154} />
    <TextButton name="_oneBg" label="_labCost" lan="" kind="main" width={230} height={60} y={-154}>
      <node name="_costIcon" width={40} height={40} x={-70}>
        <Sprite />
      </node>
    </TextButton>
  </GiftDialog>
);
