/*
 * Lays out the skin shop: a large banner for one skin on top and a three-column list of skin cards
 * below. The cards hold a nested horizontal list of gifts, so the cells are built inside out:
 * gift, then card, then page. Banner and card use the same names for owner, try and buy nodes,
 * which keeps them apart only by their parent.
 */
import { ActivityPage, color, Frame, font, ItemIcon, List, PAGE, Text, TextButton } from '@kit';
import { skinShopGiveItemPrefab } from '@/economy/skins/skinShopGiveItemPrefab';
import { skinShopItemPrefab } from '@/economy/skins/skinShopItemPrefab';
import { skinShopPrefab } from '@/economy/skins/skinShopPrefab';
import { Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Used for the banner node and its picture alike, so the picture fills the banner exactly.
 */
const BANNER = { width: PAGE.width - 8, height: 250 };
/**
 * The page list steps by 346, which leaves 10 between rows of cards 336 high.
 */
const CARD = { width: 306, height: 336 };

/**
 * At 62 wide and a step of 66, neighbouring gifts stand 4 apart.
 */
const gift = (
  <node name="skinShopGiveItemPrefab" width={62} height={62} is={skinShopGiveItemPrefab}>
    <ItemIcon size={60} />
  </node>
);

/**
 * The price is the label of the buy button, so it goes by _labPrice rather than a name of the
 * button's own. Try ends at x -31 and buy starts at -15, so widening either by more than 16
 * towards the other makes them touch.
 */
const card = (
  <Frame name="skinShopItemPrefab" look="row" {...CARD} is={skinShopItemPrefab}>
    <node name="_bust" width={150} height={190} x={-70} y={60}>
      <Sprite />
    </node>
    <Text name="_labOwner" lan="" size={font.small} tint={color.soft} align="right" x={140} y={140} width={150} />
    <Text name="_labName" lan="" size={font.body} bold align="right" x={140} y={112} width={150} />
    <List name="_items" horizontal width={280} height={66} y={-58} space={66} cell={gift} />
    <TextButton name="_btnTry" lan="skinShop_try" size={font.small} width={110} height={48} x={-86} y={-126} />
    <TextButton
      name="_btnBuy"
      label="_labPrice"
      lan=""
      kind="main"
      width={154}
      height={48}
      x={62}
      y={-126}
      is={Reminder}
    />
  </Frame>
);

/**
 * The banner reaches down to y 55 and the list starts at 45. The three attribute lines fall at y
 * 34, 2 and -30, since each step takes 32 off 66.
 */
export default (
  <ActivityPage is={skinShopPrefab}>
    <node name="_banner" {...BANNER} y={180}>
      <node name="_imgBanner" {...BANNER}>
        <Sprite />
      </node>
      <Text name="_labOwner" lan="" size={font.body} tint={color.soft} align="left" x={-460} y={106} width={480} />
      <Text name="_labTitle" lan="" size={36} bold align="left" x={-460} y={72} width={480} />
      {[1, 2, 3].map((line) => (
        <Text name={`_labAttr${line}`} lan="" size={font.body} align="left" x={-460} y={66 - line * 32} width={480} />
      ))}
      <ItemIcon size={92} x={410} y={50} />
      <TextButton name="_btnTry" lan="skinShop_try" width={150} height={54} x={190} y={-80} />
      <TextButton
        name="_btnBuy"
        label="_labPrice"
        lan=""
        kind="main"
        width={190}
        height={54}
        x={380}
        y={-80}
        is={Reminder}
      />
    </node>
    <List name="_scrollview" width={960} height={346} y={-128} space={346} columns={3} cell={card} />
  </ActivityPage>
);
