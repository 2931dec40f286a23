/*
 * Lays out the panel for borrowed help: a grid of heroes above, and below it the player's own
 * three places, a check box and buttons for counts and help. Grid cells and places both use
 * ItemIcon, but the cells come from a template while the places are fixed nodes. Its size of 970
 * by 560 is that of the empty _help node in friendPrefab.
 */
import { CheckBox, color, Frame, font, IconButton, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { friendHelpItemPrefab, friendHelpPrefab } from '@/social/friendHelp/friendHelpPrefab';

/**
 * Comes after the icon inside the cell, so the text lies over the picture; its outline keeps it
 * readable there.
 */
const Tag = () => (
  <Text
    name="_leaseTag"
    lan="friendHelp_borrowed"
    size={font.small}
    bold
    tint={color.good}
    outline={color.deep}
    y={2}
  />
);

/**
 * A cell of 108 at a step of 116 leaves 8 around it, and eight columns take 928 of the list's 960.
 */
const Unit = (
  <node name="friendHelpItemPrefab" width={108} height={108} is={friendHelpItemPrefab}>
    <ItemIcon size={100} />
    <Tag />
  </node>
);

/**
 * The place counts from 1 and becomes part of the node's name: place 1 is _leaseItem1 at x -440 +
 * 126 = -314, place 3 is at -62. Slot and plus sign lie under the icon, so they show through as an
 * empty place while the icon is hidden.
 */
const Offer = ({ place }: { place: number }) => (
  <node name={`_leaseItem${place}`} width={110} height={110} x={-440 + place * 126}>
    <Image path="kit/slotBack" tint={color.line} width={106} height={106} />
    <Image path="kit/iconPlus" tint={color.soft} width={44} height={44} />
    <ItemIcon name="itemIconPrefab" size={104} />
  </node>
);

/**
 * The text for an empty grid lies at the middle of the list and starts hidden.
 */
export default (
  <node name="friendHelpPrefab" width={970} height={560} is={friendHelpPrefab}>
    <Text lan="9_friendhelp_3" bold align="left" x={-470} y={262} width={400} />
    <List name="_scrollview" width={960} height={340} columns={8} space={116} y={70} cell={Unit} />
    <Text name="_none" lan="friendHelp_none" tint={color.soft} width={900} y={70} active={false} />
    <Frame look="row" width={970} height={150} y={-190}>
      <Text lan="friendHelp_own" size={font.small} tint={color.soft} align="left" x={-470} y={0} width={110} />
      {[1, 2, 3].map((place) => (
        <Offer place={place} />
      ))}
      <CheckBox name="_toggle" lan="9_friendhelp_2" x={140} y={26} />
      <TextButton name="_btnLook" lan="friendHelp_counts" size={font.small} width={150} height={46} x={180} y={-34} />
      <IconButton name="_btnHelp" icon="iconHelp" width={46} height={46} x={290} y={-34} />
    </Frame>
  </node>
);
