/*
 * Lets the player pick a hero from a grid to offer as help, then confirm or cancel. Each cell can
 * carry a tag for a hero already offered and a frame for the chosen one.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { friendHelpSelectItemPrefab, friendHelpSelectPrefab } from '@/social/friendHelp/friendHelpSelectPrefab';

/**
 * The selection frame is the last child and has the full size of the cell, so it surrounds both
 * icon and tag. Neither it nor the tag starts hidden, so each cell needs both states set when it
 * is filled.
 */
const Unit = (
  <node name="friendHelpSelectItemPrefab" width={108} height={108} is={friendHelpSelectItemPrefab}>
    <ItemIcon size={100} />
    <Text
      name="_leaseTag"
      lan="friendHelp_offered"
      size={font.tiny}
      bold
      tint={color.good}
      outline={color.deep}
      y={2}
    />
    <Frame name="_itemSelect" look="select" tint={color.accent} width={108} height={108} />
  </node>
);

/**
 * Six columns at a step of 116 take 696, which just fits the list's width of 700.
 */
export default (
  <Dialog title="friendHelp_offer" width={790} height={540} is={friendHelpSelectPrefab}>
    <List name="_scrollview" width={700} height={320} columns={6} space={116} y={14} cell={Unit} />
    <TextButton name="_btnCancel" lan="3_common1" width={200} x={-120} y={-212} />
    <TextButton name="_btnLease" lan="friendHelp_offer" kind="main" width={200} x={120} y={-212} />
  </Dialog>
);
