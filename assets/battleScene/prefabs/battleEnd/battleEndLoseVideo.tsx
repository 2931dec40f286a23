/*
 * Shows a lost result with both players around a VS label. The label and side 2 share `_opponent`,
 * so hiding that node leaves side 1 alone.
 */
import { BattleEnd, color, font, Player, Text } from '@kit';
import { battleEndLoseVideo } from '@/battle/ui/results/battleEndLoseVideo';

export default (
  <BattleEnd isWon={false} spine="_spineLose" badge="_imgSvp" is={battleEndLoseVideo}>
    <node name="_endContent" y={40}>
      <Player side={1} x={-160} />
      <node name="_opponent">
        <Text text="VS" size={font.title} bold tint={color.gold} outline={color.deep} />
        <Player side={2} x={190} />
      </node>
    </node>
  </BattleEnd>
);
