/*
 * Lays out the overview dialog, with a small map on the left and a list of camps with scores on
 * the right. The point node is a template handed to the dialog's component for filling _points,
 * while the list repeats Camp.
 */
import { color, Dialog, Frame, font, Image, List, Rich, Text, TextButton } from '@kit';
import { nodesOf, part, Sprite } from '@/engine';
import { STAR_PICTURES } from '@/modes/pvp_cross/star_map/PointView';
import {
  pvpColstarMinMap,
  pvpColstarMinMapItem,
  pvpColstarMinPoint,
} from '@/modes/pvp_cross/star_map/pvpColstarMinMap';

const ROW = { width: 460, height: 112 };
const MAP = { width: 570, height: 570 };

/**
 * _self starts hidden and _shop does not, so the component has to turn the shop sign off wherever
 * it does not belong.
 */
const point = (
  <node name="pvpColstarMinPoint" width={44} height={44} is={pvpColstarMinPoint}>
    <node name="_holder" width={20} height={20}>
      <Sprite />
    </node>
    <Image name="_shop" path={`${STAR_PICTURES}shop`} width={26} height={26} y={16} />
    <Frame name="_self" look="plate" border={8} tint={color.good} width={66} height={22} y={-20} active={false}>
      <Text name="_labSelf" lan="" size={14} bold tint={color.dark} width={62} height={20} />
    </Frame>
  </node>
);

/**
 * Captions and figures fill the upper half, and the servers get a line of their own below, 430
 * wide from x -214, which leaves room for a long list.
 */
const Camp = (
  <Frame name="pvpColstarMinMapItem" look="row" {...ROW} is={pvpColstarMinMapItem}>
    <node name="_imgCamp" width={60} height={60} x={-188} y={16}>
      <Sprite />
    </node>
    <Text lan="colstar_score" size={font.tiny} tint={color.soft} align="left" x={-144} y={38} width={130} />
    <Text name="_labScore" size={font.head} bold tint={color.gold} align="left" x={-144} y={12} width={130} />
    <Text name="_labSpeed" lan="" size={font.tiny} tint={color.good} align="left" x={-16} y={12} width={150} />
    <Text lan="rank_points" size={font.tiny} tint={color.soft} x={174} y={38} width={100} />
    <Text name="_labPoints" size={font.head} bold x={174} y={12} width={90} />
    <Rich name="_labServers" size={font.tiny} align="left" x={-214} y={-34} width={430} />
  </Frame>
);

/**
 * _points is a child of the ground and equally large, so markers are placed from the picture's
 * centre and move along with it. The map ends at x 35 and the list begins at 60, so widening
 * either closes the gap of 25.
 */
export default (
  <Dialog title="colstar_overview" width={1120} height={680} is={part(pvpColstarMinMap, { point: nodesOf(point)[0] })}>
    <Image path={`${STAR_PICTURES}ground`} {...MAP} x={-250} y={-36}>
      <node name="_points" {...MAP} />
    </Image>
    <List name="_scrollview" {...ROW} height={492} space={ROW.height + 10} x={290} y={-4} cell={Camp} />
    <TextButton name="_btnReward" lan="rank_rewards" width={220} x={290} y={-294} />
  </Dialog>
);
