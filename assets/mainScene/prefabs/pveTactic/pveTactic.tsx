/*
 * Lays out a screen with three columns above a strip of reward boxes. The left column lists the
 * levels, the middle one holds the actions, and the right one shows the enemy teams and the first
 * winner of a floor. Level, Team and Box are list cells, each with its own component, while
 * pveTactic sits on the screen itself. The columns share a height of 500 and a y of 20, so they
 * end at -230, just above the strip, which begins at -244.
 */
import {
  Bar,
  CheckBox,
  color,
  Frame,
  font,
  Head,
  HelpAndHome,
  Image,
  ItemList,
  Line,
  List,
  Screen,
  Tag,
  Text,
  TextButton,
  View,
} from '@kit';
import { Button, part } from '@/engine';
import { pveTactic, pveTacticBox, pveTacticEnemies, pveTacticLv } from '@/modes/pve/tactic/pveTactic';

/**
 * With the gap of 8 a level takes 80, so the list of 500 shows six levels and a part of the
 * seventh.
 */
const LEVEL = { width: 280, height: 72 } as const;
const BOX = { width: 108, height: 96 } as const;
/**
 * Step from one box to the next; a box is 108 wide, which leaves a gap of 15.
 */
const SPACE = 123;
/**
 * Ten boxes take 10 * 123 = 1230, so the whole strip fits without scrolling.
 */
const BOXES = 1236;
/** Under the ten boxes, up to the middle of the last. */
const BAR = 9.5 * SPACE;
/**
 * With the gap of 8 a team takes 100, so exactly three teams fill the `_enemies` height of 300.
 */
const TEAM = { width: 480, height: 92 } as const;
const PANEL = { width: 540, height: 500 } as const;
/**
 * Left text edge inside the panel, 24 in from its border: 24 - 270 = -246.
 */
const left = 24 - PANEL.width / 2;
/**
 * One picture serves both box states; the opened one is only tinted and gets a check mark.
 */
const GIFT = '$bundleRes/public/itemIcon/gift_new';

/**
 * The two rings lie in the same place and differ in tint, with `_difficult` hidden at first. The
 * number comes after them so that it is drawn on top.
 */
const Level = (
  <Frame name="pveTacticLv" look="row" {...LEVEL} is={pveTacticLv}>
    <Frame name="_current" look="select" tint={color.accent} {...LEVEL} active={false} />
    <Image name="_normal" path="kit/ring" tint={color.accent} width={44} height={44} x={-104} />
    <Image name="_difficult" path="kit/ring" tint={color.bad} width={44} height={44} x={-104} active={false} />
    <Text name="_labLev" bold x={-104} width={50} />
    <Image name="_passed" path="kit/iconCheck" tint={color.good} width={30} height={30} x={-44} />
    <TextButton name="_btnLook" lan="tactic_look" size={font.small} width={110} height={44} x={74} />
  </Frame>
);

/**
 * Only `_closed` carries a Button, so once `_opened` takes its place the box has nothing left to
 * press. Both lie at the same spot and must be switched together. The glow comes first to stay
 * behind the gift, and the red dot comes after both states to stay above them.
 */
const Box = (
  <node name="pveTacticBox" {...BOX} is={pveTacticBox}>
    <Image name="_glow" path="kit/glow" tint={color.gold} width={104} height={104} y={14} active={false} />
    <node name="_closed" width={60} height={60} y={14}>
      {part(Button)}
      <Image path={GIFT} width={60} height={60} />
    </node>
    <node name="_opened" width={60} height={60} y={14} active={false}>
      <Image path={GIFT} tint={color.soft} width={60} height={60} />
      <Image path="kit/iconCheck" tint={color.good} width={36} height={36} />
    </node>
    <Image name="_red" path="kit/dot" width={18} height={18} x={32} y={38} active={false} />
    <Text name="_labFloor" lan="" size={font.tiny} y={-38} width={BOX.width - 8} />
  </node>
);

/**
 * The label ends at -70, which leaves the space to its right for three icons of 72.
 */
const Team = (
  <Frame name="pveTacticEnemies" look="row" {...TEAM} is={pveTacticEnemies}>
    <Text name="_labTeam" lan="" size={font.small} align="left" x={-220} width={150} />
    <ItemList name="_monsters" columns={3} lines={1} size={72} x={90} />
  </Frame>
);

/**
 * `_difficult` and `_btnWeaken` both take the right end of the header, so they overlap if shown
 * together; the first starts hidden. The team list spans -118 to 182, which keeps it 8 away from
 * the lines at -126 and 190. `_first` groups the head, caption and name so that one node can hide
 * them all.
 */
const Details = (
  <Frame {...PANEL} x={346} y={20}>
    <Text name="_labChallenge" lan="" size={font.small} tint={color.soft} align="left" x={left} y={220} width={110} />
    <Text name="_labFloor" lan="" size={font.title} bold align="left" x={left + 114} y={220} width={130} />
    <node name="_difficult" width={250} height={40} x={130} y={220} active={false}>
      <Tag lan="tactic_hard" tint={color.bad} width={64} x={-90} />
      <Text lan="tactic_alone" size={font.tiny} tint={color.bad} align="left" x={-50} width={170} />
    </node>
    <TextButton name="_btnWeaken" lan="5_pveTactic_23" size={font.small} width={150} height={42} x={174} y={220} />
    <Line width={PANEL.width - 40} y={190} />
    <List name="_enemies" width={TEAM.width} height={300} y={32} space={TEAM.height + 8} cell={Team} />
    <Line width={PANEL.width - 40} y={-126} />
    <node name="_first" width={300} height={80} x={-110} y={-184}>
      <Text lan="tactic_first" size={font.tiny} tint={color.soft} align="left" x={-50} y={18} width={180} />
      <Head name="_firstHead" x={-100} scaleX={0.72} scaleY={0.72} />
      <Text name="_labFirstName" bold align="left" x={-50} y={-12} width={190} />
    </node>
    <TextButton name="_btnFirst" lan="tactic_all" size={font.small} width={150} height={46} x={174} y={-184} />
  </Frame>
);

/**
 * The time is placed by its `widget`, 146 from the right and 24 from the top, so it follows the
 * screen's corner instead of a fixed position.
 */
const bar = (
  <>
    <Text
      name="_labTime"
      lan=""
      size={font.small}
      tint={color.soft}
      align="right"
      width={360}
      widget={{ right: 146, top: 24 }}
    />
    <HelpAndHome />
  </>
);

/**
 * The bar is placed by its middle: (1168.5 - 1236) / 2 = -33.75 brings its left end to -618, the
 * same as the list's. Its right end is then at 550.5, the middle of the tenth box. It stands
 * before the list so that the boxes are drawn over it.
 */
export default (
  <Screen title="5_pveTactic_19" background="public/img/bg/deck" bar={bar} is={pveTactic}>
    <List name="_floors" width={LEVEL.width} height={500} x={-480} y={20} space={LEVEL.height + 8} cell={Level} />
    <Frame width={380} height={500} x={-130} y={20}>
      <View path="public/img/bg/hangar" width={360} height={270} y={104} />
      <CheckBox name="_skip" lan="tactic_skip" x={-150} y={-66} />
      <TextButton name="_btnRank" lan="rank_title" width={160} x={-92} y={-130} />
      <TextButton name="_btnLineUp" lan="tactic_lineUp" width={160} x={92} y={-130} />
      <TextButton name="_btnChallenge" lan="rift_fight" kind="main" width={346} y={-202} />
    </Frame>
    {Details}
    <node width={1240} height={100} y={-294}>
      <Bar name="_barBoxes" width={BAR} height={8} tint={color.gold} x={(BAR - BOXES) / 2} y={-24} />
      <List name="_boxes" horizontal width={BOXES} height={BOX.height} space={SPACE} cell={Box} />
    </node>
  </Screen>
);
