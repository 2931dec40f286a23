/*
 * Draws the pack of a VIP level as a card with its items on top and three overlapping states
 * beneath: for sale, locked and bought. The purchase and locked blocks take the same area, and the
 * bought cover spans the whole card.
 */
import { color, Frame, font, ItemIcon, Line, List, Text, TextButton } from '@kit';
import { vip_item } from '@/economy/vip/vip_item';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Spread after the props, so a caller can place the card but not resize it. The _bought cover uses
 * it too and, as the last child, lies over everything else with an alpha of 185. The red line is a
 * child of the original price, so it moves and hides with that text.
 */
const size = { width: 430, height: 356 };

/** The pack of a VIP level. */
export const VipPack = (props: NodeProps): Piece => (
  <Frame name="vip_item" look="row" {...props} {...size} is={vip_item}>
    <Text name="_labLevel" size={font.head} bold tint={color.gold} y={146} />
    <List
      name="_items"
      horizontal
      width={400}
      height={88}
      y={74}
      space={92}
      settings={{ center: true }}
      cell={<ItemIcon name="itemIconPrefab" size={82} />}
    />
    <node name="_buy" width={400} height={150} y={-80}>
      <node name="_imgOrigin" width={34} height={34} x={-44} y={48}>
        <Sprite />
      </node>
      <Text name="_labOrigin" size={font.body} tint={color.soft} align="left" x={-20} y={48}>
        <Line tint={color.bad} width={70} x={24} />
      </Text>
      <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={220} height={56} y={-22} is={Reminder}>
        <node name="_imgPrice" width={38} height={38} x={-66}>
          <Sprite />
        </node>
      </TextButton>
    </node>
    <node name="_locked" width={400} height={150} y={-80}>
      <Text name="_labNeeds" lan="" size={font.body} y={34} width={380} />
      <Text name="_labNow" lan="" size={font.small} tint={color.soft} width={380} />
    </node>
    <Frame name="_bought" look="row" tint={{ ...color.deep, a: 185 }} {...size}>
      <Text lan="vip_bought" size={font.head} bold tint={color.good} />
    </Frame>
  </Frame>
);

/**
 * Keeps the name vip_item, whereas the VIP page passes _pack, which replaces it because the props
 * follow the default name.
 */
export default <VipPack />;
