/*
 * Builds the guild war lobby: commanders on the left, and the season standing, current stage and
 * entry buttons on the right. Both halves are plain layout with named nodes, and the
 * `guildWarPrefab` component sits on the screen above them.
 */
import { color, Frame, font, HomeButton, IconButton, List, Row, Screen, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { guildWarPrefab } from '@/guild/war/guildWarPrefab';
import { Reminder } from '@/player/Reminder';
import guildWarTeamItemPrefab from './guildWarTeamItemPrefab';

const bar = (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 78, top: 12 }} />
    <HomeButton />
  </>
);

/**
 * `_noCommanders` is centred on the list at y 22, so it reads as the message for an empty list and
 * would cover rows otherwise.
 */
const Commanders = (): Piece => (
  <Frame name="_leftLayer" width={348} height={560} x={-446} y={-26}>
    <Text lan="gvg_commanders" bold align="left" x={-150} y={246} width={200} />
    <Text name="_masterNum" tint={color.gold} align="right" x={150} y={246} width={80} />
    <List name="_scrollview" width={300} height={390} y={22} space={84} cell={guildWarTeamItemPrefab} />
    <Text name="_noCommanders" lan="gvg_noCommanders" size={font.small} tint={color.soft} y={22} width={300} />
    <TextButton name="_btnCommander" lan="gvg_applications" width={230} y={-226} is={Reminder} />
  </Frame>
);

/**
 * The rank picture and score form a column at x -230, the stage box and main button another at x
 * 200. `_btnGo` and `_btnNoSign` share the same centre, so one should be hidden while the other
 * shows. The bottom row takes five buttons of 154 with gaps of 12, 818 in all, so a sixth would
 * not fit the 860 frame.
 */
const Season = (): Piece => (
  <Frame name="_rightLayer" width={860} height={560} x={182} y={-26}>
    <Text name="_seasonNum" lan="" size={font.small} tint={color.soft} x={-230} y={246} width={300} />
    <node name="_rankSp" width={270} height={270} x={-230} y={92}>
      <Sprite />
    </node>
    <Text name="_stageName" lan="" size={font.title} bold x={-230} y={-66} width={320} />
    <Text name="_stageScore" lan="" tint={color.gold} x={-230} y={-104} width={320} />
    <Frame look="row" width={380} height={190} x={200} y={120}>
      <Text name="_title" lan="" size={font.title} bold y={46} width={350} />
      <Text name="_finishLabel" lan="" size={font.small} tint={color.soft} y={0} width={350} />
      <Text name="_labTime" lan="" size={font.head} bold tint={color.gold} y={-44} width={350} />
    </Frame>
    <TextButton name="_btnGo" label="_goLabel" kind="main" width={300} height={72} x={200} y={-50} is={Reminder} />
    <TextButton name="_btnNoSign" label="_btnNoSignLabel" width={360} height={64} size={font.small} x={200} y={-50} />
    <Row gap={12} y={-214}>
      <TextButton name="_btnTiers" lan="gvg_tiers" width={154} />
      <TextButton name="_btnSchedule" lan="gvg_schedule" width={154} />
      <TextButton name="_btnRank" lan="gvg_ranks" width={154} />
      <TextButton name="_btnRecords" lan="gvg_records" width={154} is={Reminder} />
      <TextButton name="_btnTasks" lan="gvg_tasks" width={154} is={Reminder} />
    </Row>
  </Frame>
);

/**
 * The panels are placed by their own x: the left one ends at -272 and the right one starts at
 * -248, leaving 24 between them. Widening either means shifting it too.
 */
export default (
  <Screen title="gvg_title" background="public/img/bg/deck" bar={bar} is={guildWarPrefab}>
    <Commanders />
    <Season />
  </Screen>
);
