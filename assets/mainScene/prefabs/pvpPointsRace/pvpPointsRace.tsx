/*
 * Lays out the points race screen: the player's own figures on the left, an area for opponents
 * beside them, and the season's reward boxes over a progress bar at the bottom. The pieces are
 * built as constants and put together in the last one. pvpPointsRace on the screen drives the
 * page, while each reward box has its own pvpPointsRaceBox.
 */
import {
  Bar,
  CheckBox,
  color,
  Frame,
  font,
  Head,
  HomeButton,
  Image,
  ItemIcon,
  List,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { Sprite } from '@/engine';
import { pvpPointsRace } from '@/modes/points_race/pvpPointsRace';
import { pvpPointsRaceBox } from '@/modes/points_race/pvpPointsRaceBox';

/** As far apart as the marks on the bar. */
const SPACE = 108;
/**
 * Width of both the progress bar and the box list above it; at a step of 108 a little over eight
 * boxes are in view.
 */
const BAR = 900;

/**
 * The two count labels sit at the same spot in different tints, each in its own wrapper, so
 * switching a wrapper switches the look of the number. Tick and red dot are likewise separate
 * nodes laid over the icon. The cell is exactly SPACE wide, so boxes follow each other without a
 * gap.
 */
const box = (
  <node name="pvpPointsRaceBox" width={SPACE} height={104} is={pvpPointsRaceBox}>
    <node name="_hurt2" width={86} height={86} y={12}>
      <Image path="kit/slot" tint={color.gold} width={86} height={86} />
    </node>
    <ItemIcon size={70} y={12} />
    <Image name="_img_tick" path="kit/iconCheck" tint={color.good} width={44} height={44} y={12} />
    <Image name="_red" path="kit/dot" width={16} height={16} x={36} y={46} />
    <node name="_imgComplete_0" y={-40}>
      <Text name="_labActive_0" size={font.small} tint={color.soft} />
    </node>
    <node name="_imgComplete_1" y={-40}>
      <Text name="_labActive_1" size={font.small} tint={color.good} />
    </node>
  </node>
);

/**
 * Captions and figures meet around the middle: the left one is right-aligned at -8 and the right
 * one left-aligned at 8, so the gap stays 16 whatever the length of the number.
 */
const Player = (
  <Frame name="_nodeL" width={300} height={400} x={-470} y={66}>
    <Head y={128} />
    <Text name="_labUserNick" bold y={58} width={270} />
    <Text name="_labUserLevel" size={font.small} tint={color.soft} align="right" x={-8} y={30} />
    <Text name="_labUserCombat" size={font.small} tint={color.gold} align="left" x={8} y={30} />
    <Text lan="pointsRace_points" size={font.small} tint={color.soft} align="right" x={-8} y={-8} />
    <Text name="_labPoints" size={font.head} bold tint={color.gold} align="left" x={8} y={-8} />
    <Text name="_labPointsRank" lan="" size={font.small} y={-40} width={270} />
    <Text name="_labCross" lan="pointsRace_cross" size={font.tiny} tint={color.accent} y={-64} width={270} />
    <Text name="_labRaceTime" lan="" size={font.small} tint={color.soft} y={-96} width={280} />
    <TextButton name="_btnRecord" lan="5_pvpQualifying21" size={font.small} width={130} height={44} x={-70} y={-140} />
    <TextButton name="_btnReward" lan="arena_rewards" size={font.small} width={130} height={44} x={70} y={-140} />
  </Frame>
);

/**
 * The list is shifted against the bar so that boxes stand over their marks. Its centre is -30 + 83
 * - 54 = -1 and its left edge -451, which puts the middle of a first box flush with that edge at
 * -397, 83 from the bar's left end at -480. Changing SPACE moves the list along with it, but the
 * 83 has to be changed by hand.
 */
const Season = (
  <Frame name="_nodeB" width={1230} height={170} y={-232}>
    <Text lan="pointsRace_season" size={font.small} tint={color.soft} x={-540} y={36} width={130} />
    <Text name="_labChallengeTimes" size={font.title} bold tint={color.gold} x={-540} />
    <Bar name="_progressBar" width={BAR} height={12} x={-30} y={-58} />
    <List
      name="_scrollview"
      horizontal
      width={BAR}
      height={110}
      x={-30 + 83 - SPACE / 2}
      y={16}
      space={SPACE}
      cell={box}
    />
    <TextButton name="_btnDefence" lan="5_pvpQualifying17" size={font.small} width={130} height={50} x={530} />
  </Frame>
);

/**
 * The change button and _btnChange0, a plain frame with a time in it, have the same size and
 * place, so one has to give way to the other. The _layout node is an empty area 890 wide, enough
 * for three cards of 280 with 50 to spare.
 */
export default (
  <Screen title="13_pvp_4" bar={<HomeButton />} is={pvpPointsRace}>
    <node name="_NodeFitDigging" width={1280} height={720}>
      {Player}
      <node name="_layout" width={890} height={330} x={170} y={100} />
      <Text name="_labFreeTimes" lan="" size={font.small} align="left" x={-270} y={-104} width={220} />
      <node name="_imgUse" width={32} height={32} x={-30} y={-104}>
        <Sprite />
      </node>
      <Text name="_labUseCount" size={font.small} bold align="left" x={-8} y={-104} />
      <CheckBox name="_toggleSkip" lan="pointsRace_skip" x={130} y={-104} />
      <TextButton name="_btnChange" lan="3_pvpPointsRace12" width={200} height={50} x={510} y={-104} />
      <Frame name="_btnChange0" look="buttonPlain" width={200} height={50} x={510} y={-104}>
        <Text name="_labChange0Time" bold tint={color.soft} />
      </Frame>
      {Season}
    </node>
  </Screen>
);
