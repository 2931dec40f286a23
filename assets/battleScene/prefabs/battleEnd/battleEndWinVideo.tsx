/*
 * Shows a won result with both players around a VS label. Only side 1 stands outside `_opponent`,
 * so it stays when that node is hidden.
 */
import { BattleEnd, color, font, Player, Text } from '@kit';
import { battleEndWinVideo } from '@/battle/ui/results/battleEndWinVideo';

export default (
  <BattleEnd isWon spine="_spineWin" badge="_imgMVP" is={battleEndWinVideo}>
    <node name="_endContent" y={40}>
      <Player side={1} x={-160} />
      <node name="_opponent">
        <Text text="VS" size={font.title} bold tint={color.gold} outline={color.deep} />
        <Player side={2} x={190} />
      </node>
    </node>
  </BattleEnd>
);
