import { color, Frame, font, Text } from '@kit';
import { itemIconPrefabLabTag } from '@/bag/itemIconPrefabLabTag';

export default (
  <Frame
    name="itemIconPrefabLabTag"
    look="plate"
    border={8}
    tint={color.bad}
    width={64}
    height={24}
    is={itemIconPrefabLabTag}
  >
    <Text name="_lab" size={font.tiny} bold width={58} />
  </Frame>
);
