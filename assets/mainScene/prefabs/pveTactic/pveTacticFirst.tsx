/*
 * Lays out a dialog with one row per floor, showing the player recorded for it with head, name,
 * combat value and time, or a notice in their place. pveTacticFirst sits on the dialog and
 * pveTacticFirstItem on each row.
 */
import { color, Dialog, Frame, font, Head, Image, List, Text } from '@kit';
import { pveTacticFirst, pveTacticFirstItem } from '@/modes/pve/tactic/pveTacticFirst';

const ROW = { width: 680, height: 88 } as const;
const left = -ROW.width / 2;

/**
 * `_user` and `_none` are centred on the same x and both start visible, so a row must hide one of
 * them. Grouping the player's details under `_user` makes that a single switch.
 */
const Floor = (
  <Frame name="pveTacticFirstItem" look="row" {...ROW} is={pveTacticFirstItem}>
    <Text name="_labFloor" lan="" bold align="left" x={left + 24} width={120} />
    <node name="_user" width={500} height={80} x={70}>
      <Head x={-210} scaleX={0.72} scaleY={0.72} />
      <Text name="_labName" bold align="left" x={-160} y={14} width={200} />
      <Image path="kit/iconPower" tint={color.gold} width={20} height={20} x={-150} y={-14} />
      <Text name="_labCombat" size={font.small} tint={color.gold} align="left" x={-134} y={-14} width={160} />
      <Text name="_labTime" size={font.tiny} tint={color.soft} x={180} width={130} height={50} />
    </node>
    <Text name="_none" lan="tactic_none" tint={color.soft} x={70} width={300} />
  </Frame>
);

/**
 * A row takes 88 + 8 = 96, so the list shows about four and a half floors.
 */
export default (
  <Dialog title="tactic_first" width={760} height={560} is={pveTacticFirst}>
    <List name="_floors" width={ROW.width} height={430} y={-28} space={ROW.height + 8} cell={Floor} />
  </Dialog>
);
