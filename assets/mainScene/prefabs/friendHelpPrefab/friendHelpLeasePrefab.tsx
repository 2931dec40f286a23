/*
 * Lays out a dialog that offers heroes to borrow, with the number already borrowed at the top.
 * Each row shows the hero, its power, a count for today, a button for details and one to borrow
 * it. The rows are made from one template that carries its own component.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { friendHelpLeaseItemPrefab, friendHelpLeasePrefab } from '@/social/friendHelp/friendHelpLeasePrefab';

/**
 * Row and list share this width, so that the rows fill the list from edge to edge.
 */
const WIDTH = 700;

/**
 * The borrow button and the text that says it is borrowed share x 270, so a row shows one or the
 * other. The tag on the icon comes after it, so it is drawn on top. The power icon is centred at
 * -222 and 20 wide, so its left edge meets the texts that start at -232.
 */
const Row = (
  <Frame name="friendHelpLeaseItemPrefab" look="row" width={WIDTH} height={104} is={friendHelpLeaseItemPrefab}>
    <ItemIcon size={88} x={-292} />
    <Text
      name="_leaseTag"
      lan="friendHelp_borrowed"
      size={font.tiny}
      bold
      tint={color.good}
      outline={color.deep}
      x={-292}
      y={2}
    />
    <Text name="_txtName" bold align="left" x={-232} y={24} width={220} />
    <Image path="kit/iconPower" tint={color.gold} width={20} height={20} x={-222} y={-4} />
    <Text name="_txtCombat" size={font.small} tint={color.gold} align="left" x={-206} y={-4} width={160} />
    <Text lan="friendHelp_today" size={font.tiny} tint={color.soft} align="left" x={-232} y={-30} width={110} />
    <Text name="_txtNum" size={font.tiny} align="left" x={-116} y={-30} width={80} />
    <TextButton name="_btnHeroDetail" lan="draws_details" size={font.small} width={120} height={46} x={136} />
    <TextButton name="_btnLease" lan="9_friendhelp_4" kind="main" size={font.small} width={120} height={46} x={270} />
    <Text name="_imgLeased" lan="friendHelp_borrowed" size={font.small} tint={color.good} x={270} width={120} />
  </Frame>
);

/**
 * Rows of 104 at a step of 112 leave 8 between them. The list is taller than three steps, so a
 * part of the fourth row shows that there is more.
 */
export default (
  <Dialog title="9_friendhelp_4" width={770} height={590} is={friendHelpLeasePrefab}>
    <Text lan="friendHelp_rented" size={font.small} tint={color.soft} align="left" x={-346} y={204} width={200} />
    <Text name="_txtLeaseNum" bold align="left" x={-140} y={204} width={100} />
    <List name="_scrollview" width={WIDTH} height={440} space={112} y={-44} cell={Row} />
  </Dialog>
);
