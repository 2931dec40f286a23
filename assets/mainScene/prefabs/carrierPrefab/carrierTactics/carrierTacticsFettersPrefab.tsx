/*
 * Lays out the dialog of the bonds between tactics: six tactics with their levels on top, a line
 * of text, and a scrolling list of bond levels with two attributes each. The rows have their own
 * component, carrierTacticsFettersItem.
 */
import { AttrLine, color, Dialog, Frame, font, Image, List, Text } from '@kit';
import { Layout, type Piece, Sprite } from '@/engine';
import { carrierTacticsFettersItem } from '@/fleet/carrier/tactics/carrierTacticsFettersItem';
import { carrierTacticsFettersPrefab } from '@/fleet/carrier/tactics/carrierTacticsFettersPrefab';

/**
 * The list's pitch is 56 + 8 = 64.
 */
const ROW = { width: 800, height: 56 };
/**
 * Six icons with five gaps of 40 take 704 of the 740 units in their line.
 */
const ICON = { width: 84, height: 84 };

const cell: Piece = (
  <node name="carrierTacticsFettersItem" {...ROW} is={carrierTacticsFettersItem}>
    <Frame look="row" {...ROW} />
    <Frame name="_img_bg_tips" look="select" tint={color.accent} {...ROW} />
    <Text name="_txt_Lv_lb" size={font.head} bold tint={color.gold} align="left" x={-376} />
    <AttrLine name="_carrier_pro0" width={300} x={-70} />
    <AttrLine name="_carrier_pro1" width={300} x={240} />
  </node>
);

/**
 * The mask and the lock have the same names in each tactic, so they must be looked up from their
 * own _img_tactics node, not from the dialog.
 */
const Tactic = ({ i }: { i: number }): Piece => (
  <node name={`_img_tactics${i}`} {...ICON}>
    <Sprite />
    <Image name="_img_tactics_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} {...ICON} />
    <Image name="_img_science_lock" path="kit/iconLock" width={34} height={34} />
    <Text name={`_txt_Lv_lb${i}`} size={font.small} bold y={-56} />
  </node>
);

export default (
  <Dialog title="tactics_bondTitle" width={900} height={620} is={carrierTacticsFettersPrefab}>
    <node width={740} y={178}>
      <Layout type="horizontal" spacingX={40} />
      {[0, 1, 2, 3, 4, 5].map((i) => (
        <Tactic i={i} />
      ))}
    </node>
    <Text name="_txt_coutnlv_lb" lan="" bold tint={color.accent} y={86} />
    <List name="_scrollview" width={ROW.width} height={340} space={ROW.height + 8} y={-112} cell={cell} />
  </Dialog>
);
