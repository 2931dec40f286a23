/*
 * Lays out the win screen: an experience line, rewards on a dark band, points, and a foot with the
 * buttons. Nodes carry fixed names for `battleEndWin` to work with, so renaming one here needs the
 * same change there. `_panels` is left empty as a place for further content.
 */
import { Bar, BattleEnd, BattleRewards, color, Fill, Frame, font, Image, PointsBlock, Text, TextButton } from '@kit';
import { battleEndWin } from '@/battle/ui/results/battleEndWin';
import { BlockInput, type Piece, Skeleton, Sprite } from '@/engine';

const WIDTH = 560;

/**
 * The current and maximum experience meet at x -70, one right-aligned and one left-aligned, so the
 * pair stays joined however many digits each has. The bar spans -199 to 51, which leaves 15 before
 * the gain at 66.
 */
const Experience = (): Piece => (
  <node name="_exp" width={WIDTH} height={40} y={158}>
    <Text name="_labExpLeve" size={font.body} bold tint={color.gold} align="left" x={-WIDTH / 2} />
    <Bar name="_progressBar" width={250} height={14} x={-74} />
    <node name="_ani" x={-240} active={false}>
      <Skeleton path="spine/uiSpine/UI_levelUp" />
    </node>
    <Text name="_labExp" size={font.tiny} tint={color.soft} align="right" x={-70} y={-20} />
    <Text name="_labExpMax" size={font.tiny} tint={color.soft} align="left" x={-70} y={-20} />
    <Text name="_labExpAdd" size={font.body} bold tint={color.accent} align="left" x={66} />
    <Frame name="_imgLevelUpRewardBg" look="plate" border={8} tint={color.deep} width={120} height={38} x={220}>
      <node name="_imgLevelUpReward" width={32} height={32} x={-38}>
        <Sprite />
      </node>
      <Text name="_labLevelUpReward" size={font.small} bold tint={color.gold} align="left" x={-14} />
    </Frame>
  </node>
);

const foot = (
  <>
    <TextButton name="_btnBack" lan="battle_back" x={-220} />
    <TextButton name="_nextBattle" lan="battle_goOn" kind="main" x={220} />
    <Text name="_labTimeOutNext" lan="" size={font.small} tint={color.soft} x={220} y={46} />
    <node name="_bgLose2" width={300} height={40} x={-480}>
      <Text name="_txt_wxreward" lan="" size={font.small} tint={color.gold} y={46} />
      <TextButton name="_btnShare" lan="battle_share" width={150} />
    </node>
  </>
);

/**
 * `_clickIntercept` comes last and covers the full 1280 by 720, so that while active it takes
 * input before the content beneath it.
 */
export default (
  <BattleEnd isWon spine="_spineWin" badge="_imgMVP" foot={foot} is={battleEndWin}>
    <Experience />
    <Image path="kit/band" tint={{ ...color.deep, a: 160 }} width={WIDTH + 60} height={116} y={66} />
    <BattleRewards y={66} />
    <PointsBlock y={-60} />
    <node name="_panels" y={-100} />
    <node name="_clickIntercept" width={1280} height={720}>
      <BlockInput />
      <Fill />
    </node>
  </BattleEnd>
);
