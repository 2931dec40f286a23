import { color, Frame, font, Image, ItemIcon, Text } from '@kit';
import { Sprite } from '@/engine';
import { itemInfoBuyItem } from '@/pay/itemInfoBuyItem';

export default (
  <Frame name="itemInfoBuyItem" look="row" width={480} height={104} is={itemInfoBuyItem}>
    <ItemIcon size={84} x={-184} />
    <node name="_imgBuyColor" width={84} height={84} x={-184}>
      <Sprite />
      <node name="_imgBuy" width={64} height={64}>
        <Sprite />
      </node>
      <Text name="_labBuyNum" size={font.small} bold outline={color.deep} align="right" x={37} y={-30} />
    </node>
    <Text name="_labName" bold align="left" x={-126} y={20} width={210} />
    <Text name="_labLimit" size={font.small} tint={color.soft} align="left" x={-126} y={-18} width={210} />
    <Frame look="button" border={16} width={132} height={48} x={158}>
      <Text name="_labPrice" bold tint={color.dark} width={116} />
    </Frame>
    <Image name="_ReminderBadge" path="kit/dot" width={24} height={24} x={228} y={42} />
    <Image name="_imgLock" path="kit/iconLock" width={36} height={36} x={-184} />
  </Frame>
);
