/*
 * The shop as lists within lists: the dialog scrolls vertically through `Line` rows, and each row
 * scrolls horizontally through its own `Good` cells. This `Line` is local and is not the kit's
 * thin separator of the same name.
 */
import { color, Dialog, Frame, font, IconButton, ItemIcon, List, Text } from '@kit';
import {
  abountyShopItemPrefab,
  abountyShopItemsPrefab,
  abountyShopPrefab,
} from '@/activities/capsules/abountyShopPrefab';
import { i18nSprite } from '@/core/i18nSprite';
import { Button, part, Sprite } from '@/engine';

/**
 * The `_see` button, 28 wide and centred at 44, 64, ends exactly in the top right corner of the
 * 116 by 156 frame (58, 78).
 */
const Good = (
  <Frame name="abountyShopItemsPrefab" look="row" width={116} height={156} is={abountyShopItemsPrefab}>
    <ItemIcon size={88} y={24} />
    <Text name="_buyNum" lan="" size={font.tiny} tint={color.soft} y={-34} width={110} />
    <node name="_btn" width={116} height={50} y={-54}>
      {part(Button)}
      <node name="_imgPrice" width={26} height={26} x={-26}>
        <Sprite />
      </node>
      <Text name="_price" size={font.small} bold tint={color.gold} align="left" x={-8} width={60} />
    </node>
    <IconButton name="_see" icon="iconHelp" width={28} height={28} x={44} y={64} />
  </Frame>
);

/**
 * The picture ends at x -327 and the list of goods starts at -311, so neither covers the other;
 * goods 116 wide with a space of 126 keep gaps of 10.
 */
const Line = (
  <Frame name="abountyShopItemPrefab" look="row" width={900} height={176} is={abountyShopItemPrefab}>
    <node name="_sp" width={110} height={140} x={-382}>
      <Sprite />
      {part(i18nSprite)}
    </node>
    <List name="_goods" horizontal width={750} height={160} space={126} x={64} cell={Good} />
  </Frame>
);

export default (
  <Dialog title="abounty_shop" width={980} height={640} is={abountyShopPrefab}>
    <List name="_scrollview" width={900} height={530} space={186} y={-30} cell={Line} />
  </Dialog>
);
