/*
 * Lays out the dialog for picking a wished unit: races in a column at the left, units in six
 * columns at the right and a confirm button under the units.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { buildWishSelect, buildWishSelectItemL, buildWishSelectItemR } from '@/economy/draws/wish/buildWishSelect';
import { Sprite } from '@/engine';

/**
 * The select frame is written before the icon and the name, so it lies behind them; in the unit
 * cell it comes last and lies on top.
 */
const Race = (
  <Frame name="buildWishSelectItemL" look="row" width={190} height={56} is={buildWishSelectItemL}>
    <Frame name="_imgSelect1" look="select" tint={color.accent} width={190} height={56} />
    <node name="_icon" width={36} height={36} x={-66}>
      <Sprite />
    </node>
    <Text name="_raceName" lan="" size={font.small} align="left" x={-36} width={120} />
  </Frame>
);

const Unit = (
  <node name="buildWishSelectItemR" width={106} height={106} is={buildWishSelectItemR}>
    <node name="_bg" width={106} height={106} />
    <ItemIcon size={96} />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={106} height={106} />
  </node>
);

/**
 * Rows step by 62 for cells of 56 and by 112 for cells of 106, a gap of 6 in both lists. The steps
 * are plain numbers, so a change of cell height needs a change here too.
 */
export default (
  <Dialog title="5_buildWishSelect1" width={940} height={600} is={buildWishSelect}>
    <Text lan="5_buildWishSelect2" size={font.small} tint={color.soft} y={208} width={800} />
    <List name="_races" width={190} height={420} space={62} x={-346} y={-24} cell={Race} />
    <List name="_units" width={660} height={340} space={112} columns={6} x={104} y={16} cell={Unit} />
    <TextButton name="_btnSure" lan="3_common2" kind="main" width={220} x={104} y={-226} />
  </Dialog>
);
