/*
 * Builds the list of level packs out of a shared claim row with two custom parts. `reward`
 * replaces the row's item cell and `price` supplies what goes on its button, while the page
 * scrolls the finished rows.
 */
import { CLAIM_ROW, ClaimRow, color, font, Image, ListPage, Slot, Text, TickedItem } from '@kit';
import { levelGiftItemIconPrefab } from '@/economy/gifts/levels/levelGiftItemIconPrefab';
import { levelGiftItemPrefab } from '@/economy/gifts/levels/levelGiftItemPrefab';
import { levelGiftPrefab } from '@/economy/gifts/levels/levelGiftPrefab';
import { Sprite } from '@/engine';

const SIZE = 78;

/**
 * The slot has the same size as the ticked item, so either fills the cell; the slot carries a
 * question mark.
 */
const reward = (
  <node name="levelGiftItemIconPrefab" width={SIZE} height={SIZE} is={levelGiftItemIconPrefab}>
    <TickedItem name="_itemIconGouPrefab" size={SIZE} />
    <Slot name="_item" names={{ icon: 'icon', frame: 'frame', count: 'count' }} width={SIZE} height={SIZE}>
      <Text text="?" size={40} bold tint={color.soft} />
    </Slot>
  </node>
);

/**
 * The fragment has no root node, so these positions are relative to wherever the row puts it. The
 * sprite starts without a picture.
 */
const price = (
  <>
    <node name="_tenSp" width={36} height={36} x={-40}>
      <Sprite />
    </node>
    <Text name="_tenMoney" size={font.body} bold tint={color.dark} x={14} width={70} />
    <Image name="_img_red" path="kit/dot" width={22} height={22} x={64} y={22} />
  </>
);

const cell = (
  <ClaimRow
    name="levelGiftItemPrefab"
    title="_textTitle"
    text="_desc"
    received="_txtReceived"
    ahead="_txtNoNum"
    reward={reward}
    price={price}
    is={levelGiftItemPrefab}
  />
);

export default (
  <ListPage
    title="activity_level_pack_reward"
    text="levelGift_text"
    space={CLAIM_ROW.space}
    cell={cell}
    is={levelGiftPrefab}
  />
);
