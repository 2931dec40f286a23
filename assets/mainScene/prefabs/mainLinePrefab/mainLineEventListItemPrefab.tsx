/*
 * Builds one row of the stage list, with icon and number at the left, items in the middle and the
 * stage's state at the right. The challenge button, the lock and the passed mark compete for that
 * right side, so the row's component must pick what fits the stage.
 */
import { color, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { mainLineEventListItemPrefab } from '@/mainline/screens/mainLineEventListItemPrefab';

/**
 * mainLineEventListPrefab.tsx sizes its list and panel by this width.
 */
export const ROW = { width: 650, height: 134 };
/**
 * Shared by the button and the lock; the button moves down to -24, while the lock stays at the
 * middle of the row.
 */
const STATE = { x: 213.659, width: 180, height: 50 };

/**
 * `_listItemMask` comes last and is as large as the row, so it dims everything else when the stage
 * is passed.
 */
export default (
  <Frame name="mainLineEventListItemPrefab" look="row" {...ROW} is={mainLineEventListItemPrefab}>
    <node name="_sp" width={62} height={62} x={-284} y={14}>
      <Sprite />
    </node>
    <Text name="_txt_chapterNum" size={font.body} bold y={-40} x={-284} width={76} />
    <List
      name="_scrollView"
      horizontal
      width={364}
      height={84}
      x={-66}
      space={52}
      cell={<ItemIcon name="itemIconPrefab" size={50} />}
    />
    <Text name="_txt_chapterLock" size={font.tiny} tint={color.gold} x={STATE.x} y={46} width={200} />
    <TextButton name="_btnChallenge" label="_challengeLb" kind="main" {...STATE} y={-24} />
    <Text name="_txt_chapterLevelLock" size={font.tiny} tint={color.bad} x={STATE.x} y={-46} width={200} />
    <Frame name="_btnLock" look="plate" border={8} tint={{ ...color.deep, a: 190 }} {...STATE}>
      <Image path="kit/iconLock" tint={color.soft} width={22} height={22} x={-70} />
      <Text name="_LockLb" size={font.tiny} tint={color.soft} x={12} width={134} />
    </Frame>
    <Image name="_listItemMask" path="kit/white" tint={{ ...color.deep, a: 130 }} {...ROW}>
      <Image path="kit/iconCheck" tint={color.good} width={30} height={30} x={150} />
      <Text lan="mainline_passed" size={font.body} bold tint={color.good} x={224} width={110} />
    </Image>
  </Frame>
);
