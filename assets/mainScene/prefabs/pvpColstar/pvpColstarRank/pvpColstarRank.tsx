/*
 * Lays out the ranking of camps as a bare list, with no dialog frame, title or close button, so it
 * has to be placed inside another window.
 */
import { color, Frame, font, List, Rich, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { pvpColstarRank, pvpColstarRankItem } from '@/modes/pvp_cross/star_map/pvpColstarRank';

const ROW = { width: 780, height: 136 };

const Value = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <>
    <Text lan={lan} size={font.tiny} tint={color.soft} x={x} y={46} width={140} />
    <Text name={name} size={font.head} bold tint={color.gold} x={x} y={18} width={140} />
  </>
);

/**
 * _labName comes after _imgName at almost the same spot, so the name draws over its banner.
 */
const Camp = (
  <Frame name="pvpColstarRankItem" look="row" {...ROW} is={pvpColstarRankItem}>
    <node name="_imgRank" width={68} height={68} x={-340} y={14}>
      <Sprite />
    </node>
    <node name="_imgName" width={260} height={52} x={-150} y={30}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" bold x={-150} y={31} width={230} />
    <Value name="_labScore" lan="colstar_score" x={120} />
    <Value name="_labPoints" lan="rank_points" x={290} />
    <Rich name="_labServers" size={font.small} align="left" x={-280} y={-36} width={650} />
  </Frame>
);

/**
 * The height after the spread replaces the row's own; four rows stepping by 146 take 574 of the
 * 590.
 */
export default (
  <node width={790} height={600} is={pvpColstarRank}>
    <List name="_camps" {...ROW} height={590} space={ROW.height + 10} cell={Camp} />
  </node>
);
