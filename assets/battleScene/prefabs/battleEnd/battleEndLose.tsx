/*
 * The screen after a lost battle. The shared end screen gets its lost look, a foot with two
 * buttons, and three parts in the middle: the rewards, a panel of ways to grow stronger, and empty
 * holders for stars and further panels.
 */
import { BattleEnd, BattleRewards, color, Frame, font, Image, Text, TextButton } from '@kit';
import { battleEndLose } from '@/battle/ui/results/battleEndLose';
import { Layout, ref } from '@/engine';
import { SCIENCE_UNLOCK } from '@/fleet/carrier/core/carrierData';
import { Unlock } from '@/player/Unlock';

/**
 * The buttons stand at equal distances from the middle.
 */
const foot = (
  <>
    <TextButton name="_btnBack" lan="battle_back" x={-220} />
    <TextButton name="_btnStatistics" lan="battle_statistics" x={220} />
  </>
);

/**
 * The four buttons of 132 with gaps of 8 take 552 of the panel's 600. Unlock refers to _btnShip by
 * name, so the two must be renamed together.
 */
export default (
  <BattleEnd isWon={false} spine="_spineLose" badge="_imgSvp" foot={foot} is={battleEndLose}>
    <node name="_nodeReward" y={130}>
      <Image path="kit/band" tint={{ ...color.deep, a: 160 }} width={620} height={116} />
      <BattleRewards />
    </node>
    <Frame name="_nodeTip" look="panel" width={600} height={170} y={-50}>
      <Text lan="battle_stronger" size={font.body} bold tint={color.gold} y={54} />
      <node y={-14}>
        <Layout type="horizontal" spacingX={8} />
        <TextButton name="_btnHeroSet" lan="battle_units" size={font.small} width={132} height={50} />
        <TextButton name="_btnEquip" lan="battle_gear" size={font.small} width={132} height={50} />
        <TextButton name="_btnShip" lan="battle_ship" size={font.small} width={132} height={50} />
        <TextButton name="_btnStrong" lan="battle_lineUps" size={font.small} width={132} height={50} />
        <Unlock cfgId={SCIENCE_UNLOCK} hideTarget={ref('_btnShip')} />
      </node>
    </Frame>
    <node name="_nodeStar" y={110} />
    <node name="_panels" y={-50} />
  </BattleEnd>
);
