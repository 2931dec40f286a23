import { color, Frame, font, Image, ItemIcon, List, Text } from '@kit';
import { itemInfo } from '@/bag/itemInfo';
import { itemInfoJumpItem } from '@/bag/itemInfoJumpItem';
import { Layout, type NodeProps, type Piece, Sprite } from '@/engine';

const WIDTH = 520;
const ROW = 60;

const jumpRow = (
  <Frame name="itemInfoJumpItem" look="row" width={WIDTH - 40} height={ROW - 8} is={itemInfoJumpItem}>
    <node name="_icon" width={38} height={38} x={-212}>
      <Sprite />
    </node>
    <Text name="_labName" align="left" x={-180} width={330} />
    <Image path="kit/iconNext" tint={color.accent} width={22} height={22} x={214} />
  </Frame>
);

/** What an item is and how many there are; `showItemHead` fills it. A close button may need some of its room. */
export const ItemHead = ({ room = 360 }: { room?: number }): Piece => (
  <node width={WIDTH} height={140}>
    <node name="_imgBg" width={WIDTH} height={140}>
      <Sprite />
    </node>
    <ItemIcon size={104} x={-190} />
    <Text name="_labName" size={font.head} bold align="left" x={-120} y={34} width={room} />
    <Text name="_labType" size={font.small} align="left" x={-120} y={2} width={room} />
    <node anchorX={0} x={-120} y={-34}>
      <Layout type="horizontal" spacingX={10} />
      <Text lan="itemInfo_owned" size={font.small} />
      <Text name="_labCount" size={font.small} />
      <Text name="_labLimit" size={font.small} />
    </node>
  </node>
);

/** Everything about an item, as high as it needs; fill it with `$itemInfo.setData`. */
export const ItemInfo = ({
  name = '_itemInfo',
  foot = 0,
  children,
  ...props
}: NodeProps & { foot?: number }): Piece => (
  <node name={name} {...props} width={WIDTH} is={itemInfo}>
    {children}
    <Layout type="vertical" spacingY={16} paddingBottom={foot} />
    <ItemHead />
    <Text name="_labDesc" size={font.small} align="left" anchorX={0.5} width={WIDTH - 40} overflow="resizeHeight" />
    <node name="_ways" width={WIDTH}>
      <Layout type="vertical" spacingY={8} />
      <Text lan="itemInfo_ways" size={font.small} tint={color.accent} align="left" anchorX={0.5} width={WIDTH - 40} />
      <List
        name="_scrollview"
        width={WIDTH - 40}
        height={ROW}
        space={ROW}
        settings={{ autoSize: true, autoMaxSize: ROW * 3.5 }}
        cell={jumpRow}
      />
    </node>
  </node>
);

export default <ItemInfo name="itemInfo" />;
