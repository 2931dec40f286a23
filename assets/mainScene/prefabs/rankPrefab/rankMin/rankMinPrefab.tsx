/*
 * Draws a small ranking with mark, name and score in each row and a limit below.
 */
import { color, Frame, font, List, RankMark, Text } from '@kit';
import { rankMinItemPrefab, rankMinPrefab } from '@/rankings/rankMinPrefab';

const WIDTH = 260;

/**
 * The name ends at x 34 and the score begins at 40. With a step of 42, the 168 high list has room
 * for four rows.
 */
const Row = (
  <node name="rankMinItemPrefab" width={WIDTH} height={40} is={rankMinItemPrefab}>
    <RankMark x={-106} scaleX={0.6} scaleY={0.6} />
    <Text name="_labName" size={font.small} align="left" x={-78} width={112} />
    <Text name="_labScore" size={font.small} tint={color.gold} align="right" x={124} width={84} />
  </node>
);

export default (
  <Frame width={284} height={220} is={rankMinPrefab}>
    <List name="_scrollview" width={WIDTH} height={168} space={42} y={14} cell={Row} />
    <Text lan="4_MA27" size={font.tiny} tint={color.soft} align="right" x={70} y={-90} width={180} />
    <Text name="_nuumLimit" size={font.tiny} bold align="right" x={124} y={-90} width={46} />
  </Frame>
);
