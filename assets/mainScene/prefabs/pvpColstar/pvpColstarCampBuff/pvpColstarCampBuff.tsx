/*
 * Lays out a dialog of camps, showing a name, a score and two buff values for a camp, with a line
 * of explanation above the list.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { pvpColstarCampBuff, pvpColstarCampBuffItem } from '@/modes/pvp_cross/star_map/pvpColstarCampBuff';

const ROW = { width: 700, height: 92 };

/**
 * Stacks a caption over its value at one x, so a column moves as a whole. Only the value has a
 * name, as the caption is fixed.
 */
const Value = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <>
    <Text lan={lan} size={font.tiny} tint={color.soft} x={x} y={20} width={120} />
    <Text name={name} bold tint={color.good} x={x} y={-12} width={120} />
  </>
);

const Camp = (
  <Frame name="pvpColstarCampBuffItem" look="row" {...ROW} is={pvpColstarCampBuffItem}>
    <node name="_imgCamp" width={66} height={66} x={-300}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" bold align="left" x={-250} y={16} width={240} />
    <Text name="_labScore" size={font.small} tint={color.gold} align="left" x={-250} y={-16} width={240} />
    <Value name="_labAtk" lan="colstar_buffAtk" x={110} />
    <Value name="_labHp" lan="colstar_buffHp" x={260} />
  </Frame>
);

/**
 * The height after the ROW spread replaces the row's 92 with 312, enough for three rows stepping
 * by 102. Put before the spread, it would be lost.
 */
export default (
  <Dialog title="colstar_buff" width={780} height={480} is={pvpColstarCampBuff}>
    <Text lan="colstar_buffText" size={font.small} tint={color.soft} y={148} width={690} />
    <List name="_camps" {...ROW} height={312} space={ROW.height + 10} y={-42} cell={Camp} />
  </Dialog>
);
