/*
 * Composes a guild screen with a level panel on the left, a grid of task cards on the right and a
 * footer with the refresh time, its price and two buttons. Cards come from
 * guildInteriorItemPrefab, whose CARD size determines the grid. guildInteriorPrefab on the root
 * fills the named nodes in both halves.
 */
import { Bar, color, Frame, font, IconButton, Image, List, Price, Row, Screen, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { guildInteriorPrefab } from '@/guild/core/guildInteriorPrefab';
import { Reminder } from '@/player/Reminder';
import guildInteriorItemPrefab, { CARD } from './guildInteriorItemPrefab';

/**
 * _levelUp groups the price and the button so that they can be hidden together. _labMax has the
 * same centre, -170, and takes their place once there is no further level.
 */
const Level = (): Piece => (
  <Frame width={336} height={560} x={-448} y={-26}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 80 }} width={300} height={300} y={140} />
    <Image path="mainScene/img/city/task" width={128} height={128} y={150} />
    <Text name="_labLevel" size={font.title} bold y={46} width={300} />
    <Text name="_labBonus" tint={color.gold} y={10} width={300} />
    <Bar name="_barExp" width={280} height={14} y={-32} />
    <Text name="_labExp" size={font.small} tint={color.soft} y={-54} width={280} />
    <node name="_levelUp" width={300} height={140} y={-170}>
      <Price y={44} />
      <TextButton name="_btnLevelUp" lan="guild_levelUp" kind="main" width={200} y={-24} is={Reminder} />
    </node>
    <Text name="_labMax" text="MAX" size={font.title} bold tint={color.gold} y={-170} />
  </Frame>
);

/**
 * The grid is 2 * 416 + 16 = 848 wide and 3 * 174 = 522 high, so three full rows are visible. It
 * spans x -264 to 584, 16 to the right of the level panel. In the footer, two buttons of 200 and a
 * gap of 16 make 416 around 376, which ends at 584 too. Changing CARD resizes the grid, but not
 * the footer or the panel.
 */
export default (
  <Screen
    title="7_guild180"
    background="public/img/bg/deck"
    bar={<IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 20, top: 12 }} />}
    is={guildInteriorPrefab}
  >
    <Level />
    <List
      name="_tasks"
      columns={2}
      width={2 * CARD.width + 16}
      height={3 * (CARD.height + 10)}
      space={CARD.height + 10}
      x={160}
      y={14}
      cell={guildInteriorItemPrefab}
    />
    <Text name="_labEmpty" lan="guild_noTasks" size={font.head} tint={color.soft} x={160} y={12} />
    <node name="_price" width={110} height={36} x={104} y={-284}>
      <Image path="public/itemIconMin/diamond" width={36} height={36} x={-36} />
      <Text name="_labPrice" bold align="left" x={-14} width={64} />
    </node>
    <Row gap={16} x={376} y={-284}>
      <TextButton name="_btnRefresh" label="_labRefresh" width={200} />
      <TextButton name="_btnReceiveAll" lan="guild_receiveAll" kind="main" width={200} is={Reminder} />
    </Row>
    <Text name="_labNextRefresh" size={font.small} tint={color.soft} align="left" x={-256} y={-284} width={400} />
  </Screen>
);
