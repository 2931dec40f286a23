/*
 * Shows two groups of items in one dialog: a single line of seven on top and, below the divider, a
 * scrolling grid with its own heading.
 */
import { color, Dialog, font, Image, ItemIcon, ItemList, Line, List, Text } from '@kit';
import { workshopRewardView } from '@/economy/workshop/workshopRewardView';
import { workshopRewardViewItem } from '@/economy/workshop/workshopRewardViewItem';

/**
 * Pitch of the grid, not the size of an item: items are 88, which leaves 12 between them. Seven
 * columns make the list 700 wide.
 */
const CELL = 100;

/**
 * The dark plate comes after the icon so that it draws over it, and its padlock is a child, so
 * both appear together.
 */
const Item = () => (
  <node name="workshopRewardViewItem" width={88} height={88} is={workshopRewardViewItem}>
    <ItemIcon size={88} />
    <Image name="_lock" path="kit/white" tint={{ ...color.deep, a: 175 }} width={80} height={80} active={false}>
      <Image path="kit/iconLock" width={36} height={36} />
    </Image>
  </node>
);

/**
 * At a pitch of 100 the 280-high grid shows 2.8 rows at once.
 */
export default (
  <Dialog title="workshop_random" width={760} height={560} is={workshopRewardView}>
    <Text lan="workshop_now" size={font.small} tint={color.soft} align="left" x={-340} y={186} width={400} />
    <ItemList name="_scrollview" columns={7} lines={1} size={84} y={128} />
    <Line width={690} y={70} />
    <Text name="_labVirLv" lan="" size={font.small} tint={color.gold} align="left" x={-340} y={44} width={680} />
    <List name="_scrollviewVir" width={CELL * 7} height={280} space={CELL} columns={7} y={-120} cell={<Item />} />
  </Dialog>
);
