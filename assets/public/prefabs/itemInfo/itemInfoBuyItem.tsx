import { color, Frame, font, Image, ItemIcon, Text } from '@kit';
import { Sprite } from '@/engine';
import { itemInfoBuyItem } from '@/pay/itemInfoBuyItem';

const HEIGHT = 76;
/** What a list of them needs. */
export const BUY = { width: 480, space: HEIGHT + 8 };

export default (
  <Frame name="itemInfoBuyItem" look="row" width={BUY.width} height={HEIGHT} is={itemInfoBuyItem}>
    <ItemIcon size={64} x={-200} />
    <node name="_imgBuyColor" width={64} height={64} x={-200}>
      <Sprite />
      <node name="_imgBuy" width={48} height={48}>
        <Sprite />
      </node>
      <Text name="_labBuyNum" size={font.tiny} bold outline={color.deep} align="right" x={28} y={-22} />
    </node>
    <Text name="_labName" align="left" x={-156} y={14} width={240} />
    <Text name="_labLimit" size={font.tiny} tint={color.soft} align="left" x={-156} y={-16} width={240} />
    <Frame look="button" border={16} width={124} height={44} x={166}>
      <Text name="_labPrice" size={font.small} bold tint={color.dark} width={108} />
    </Frame>
    <Image name="_ReminderBadge" path="kit/dot" width={24} height={24} x={228} y={28} />
    <Image name="_imgLock" path="kit/iconLock" width={32} height={32} x={-200} />
  </Frame>
);
