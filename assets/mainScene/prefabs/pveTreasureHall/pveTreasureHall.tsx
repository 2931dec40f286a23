/*
 * Lays out a screen with a hero on the left and a panel of details on the right. The middle of the
 * panel has two versions in the same place: one with level and star conditions, one with the top
 * three and the player's own rank. The name, rewards and main buttons lie outside both versions
 * and serve either. pveTreasureHall sits on the screen, and none of the pieces has a component of
 * its own from this mode.
 */
import {
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemList,
  Line,
  Screen,
  StarConditions,
  Tag,
  Text,
  TextButton,
  TopThree,
} from '@kit';
import { Skeleton } from '@/engine';
import { pveTreasureHall } from '@/modes/pve/treasure_hall/pveTreasureHall';

const WIDTH = 520;
/**
 * Left text edge inside the panel, 24 in from its border: 24 - 260 = -236. The two views share the
 * panel's width and centre, so the same value holds inside them.
 */
const left = 24 - WIDTH / 2;

/**
 * Starts visible, in the same place and size as `_realView`; the two must be switched together or
 * they overlap.
 */
const Unreal = (
  <node name="_unRealView" width={WIDTH} height={200} y={80}>
    <Text name="_labLevel" lan="" size={font.head} bold align="left" x={left} y={72} width={130} />
    <Text name="_labMax" lan="" size={font.small} tint={color.soft} align="left" x={left + 136} y={70} width={140} />
    <TextButton name="_btnDifficulty" lan="treasure_floors" width={150} height={48} x={WIDTH / 2 - 96} y={72} />
    <StarConditions name="_conditionLayer" width={470} y={-24} />
  </node>
);

/**
 * The counterpart of `_unRealView`, hidden at first.
 */
const Real = (
  <node name="_realView" width={WIDTH} height={200} y={80} active={false}>
    <TopThree x={-110} y={-14} />
    <Text lan="rank_own" size={font.small} tint={color.soft} x={150} y={30} width={160} />
    <Text name="_labMyRank" lan="" size={font.head} bold tint={color.gold} x={150} y={0} width={160} />
    <TextButton name="_btnReward" lan="treasure_bandRewards" width={170} height={48} x={150} y={-52} />
  </node>
);

/**
 * Both views span y -20 to 180, which fits them between the lines at -34 and 188; a taller view
 * would cross one of them. The records button is centred at 260 - 96 = 164, so its right edge of
 * 239 stays 21 inside the panel.
 */
const Details = (
  <Frame width={WIDTH} height={520} x={346} y={-26}>
    <Text name="_labName" lan="" size={font.title} bold align="left" x={left} y={222} width={270} />
    <TextButton name="_btnRecording" lan="treasure_records" width={150} height={48} x={WIDTH / 2 - 96} y={220} />
    <Line width={WIDTH - 40} y={188} />
    {Unreal}
    {Real}
    <Line width={WIDTH - 40} y={-34} />
    <Text name="_labTitle" lan="" size={font.small} tint={color.soft} align="left" x={left} y={-56} width={300} />
    <ItemList name="_rewards" columns={5} lines={1} size={84} y={-116} />
    <TextButton name="_btnRank" lan="treasure_rank" width={170} x={-140} y={-210} />
    <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={220} x={110} y={-210} />
  </Frame>
);

/**
 * The glow comes first so that the hero is drawn over it, and the plate with `_sweepLb` follows to
 * stay in front of both. `_heroSp` is scaled by 1.5, which enlarges the skeleton with it. The
 * exclusive tag sits just above the plate and starts hidden.
 */
export default (
  <Screen title="13_pveTreasureHall1" background="public/img/bg/deck" bar={<HelpAndHome />} is={pveTreasureHall}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={620} height={180} x={-290} y={-250} />
    <node name="_heroSp" width={10} height={10} x={-290} y={-240} scaleX={1.5} scaleY={1.5}>
      <Skeleton />
    </node>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={340} height={40} x={-290} y={-300}>
      <Text name="_sweepLb" lan="" size={font.small} width={320} />
    </Frame>
    <Tag
      name="_imgExclusive"
      lan="treasure_privilege"
      tint={color.accent}
      width={200}
      x={-290}
      y={-264}
      active={false}
    />
    <TextButton name="_btnBoss" lan="treasure_lastBoss" width={170} height={48} x={-500} y={220} />
    {Details}
  </Screen>
);
