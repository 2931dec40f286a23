/*
 * Lays out one exchange row: items on the left, score and remaining count in the middle, and the
 * action on the right.
 */
import { CLAIM_ROW, color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { sfActivityTurntableIShopItemPrefab } from '@/activities/general/sfActivityTurntableIShopItemPrefab';

/**
 * The button and the two state texts take this same place, so one of the three should show at a
 * time. The texts set height after the spread, so their 28 replaces the 50 meant for the button.
 */
const button = { width: 136, height: 50, x: 386 };

export default (
  <Frame
    name="sfActivityTurntableIShopItemPrefab"
    look="row"
    width={CLAIM_ROW.width}
    height={CLAIM_ROW.height}
    is={sfActivityTurntableIShopItemPrefab}
  >
    <List
      name="_scrollview"
      horizontal
      width={384}
      height={84}
      x={-260}
      space={84}
      cell={<ItemIcon name="itemIconPrefab" size={78} />}
    />
    <Text name="_scoreLabel" lan="" size={font.body} bold tint={color.gold} x={150} y={18} width={220} />
    <Text name="_leftNum" lan="" size={font.small} tint={color.soft} x={150} y={-18} width={220} />
    <TextButton name="_btnReceive" lan="activity_exchange" kind="main" size={font.small} {...button} />
    <Text name="_btnComplete" lan="1_activity_100006" size={font.small} tint={color.soft} {...button} height={28} />
    <Text name="_labNoComplete" lan="activity_ahead" size={font.small} tint={color.soft} {...button} height={28} />
  </Frame>
);
