/*
 * Lays out a dialog with a list of groups at the left and a grid of options at the right. Four
 * components take part: one on the dialog, one on a group, one on the small icons within a group
 * and one on an option. The cells are templates handed to the lists, so a change to a template
 * shows in each row made from it.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import {
  atcLeftItemIconPrefab,
  atcLeftItemPrefab,
  atcRightItemPrefab,
  atcSelectPrefab,
} from '@/activities/turntable/atcSelectPrefab';
import { Button, part } from '@/engine';

/**
 * The group list repeats every 116, which leaves 10 between groups of this height.
 */
const GROUP = { width: 250, height: 106 };
/**
 * Two rows of cards at a spacing of 228 need 216 + 228 = 444 of the list's 470. The four columns
 * take 704 of its 744.
 */
const CARD = { width: 176, height: 216 };

/**
 * The plus and the item icon share one spot at x -76. The red dot is placed from GROUP, at (117,
 * 45), so it stays on the top right corner when the size changes.
 */
const group = (
  <Frame name="atcLeftItemPrefab" look="row" {...GROUP} is={atcLeftItemPrefab}>
    {part(Button)}
    <Frame name="_levSelectBg" look="select" tint={color.accent} {...GROUP} />
    <Image name="_jia" path="kit/iconPlus" tint={color.gold} width={40} height={40} x={-76} />
    <ItemIcon size={76} x={-76} />
    <Text name="_title" lan="" size={font.body} bold align="left" x={-26} y={32} width={140} />
    <List
      name="_strip"
      horizontal
      width={150}
      height={54}
      x={46}
      y={-18}
      space={50}
      cell={
        <node name="atcLeftItemIconPrefab" width={48} height={54} is={atcLeftItemIconPrefab}>
          <ItemIcon size={36} y={9} />
          <Text name="_left" lan="" size={12} tint={color.soft} y={-19} width={48} height={16} />
        </node>
      }
    />
    <Image name="_red" path="kit/dot" width={18} height={18} x={GROUP.width / 2 - 8} y={GROUP.height / 2 - 8} />
  </Frame>
);

/**
 * The choose button and the chosen label both sit at y -74, so they would overlap if shown
 * together. The mask has the size of the whole card.
 */
const option = (
  <Frame name="atcRightItemPrefab" look="row" {...CARD} is={atcRightItemPrefab}>
    <Text name="_name" lan="" size={font.small} bold y={84} width={164} height={44} />
    <ItemIcon size={84} y={18} />
    <Text name="_count" lan="" size={font.small} tint={color.soft} y={-38} width={160} />
    <TextButton name="_qure" lan="turntable_choose" kind="main" size={font.small} width={136} height={44} y={-74} />
    <Image name="_red" path="kit/dot" width={18} height={18} x={66} y={-54} />
    <Text name="_have" lan="turntable_chosen" size={font.small} bold tint={color.good} y={-74} width={136} />
    <Frame name="_common_mask" look="row" tint={{ ...color.deep, a: 190 }} {...CARD} />
  </Frame>
);

export default (
  <Dialog title="turntable_select" width={1060} height={600} is={atcSelectPrefab}>
    <List name="_groups" width={GROUP.width} height={470} x={-374} y={-40} space={116} cell={group} />
    <List name="_options" width={744} height={470} x={136} y={-40} space={228} columns={4} cell={option} />
  </Dialog>
);
