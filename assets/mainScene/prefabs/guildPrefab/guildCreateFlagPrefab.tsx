/*
 * Lets the player put together a guild flag: a large banner on the left shows the result, and two
 * horizontal lists on the right offer colours and shapes.
 */
import { color, Dialog, Frame, font, GuildBanner, List, Text } from '@kit';
import type { Piece } from '@/engine';
import { guildCreateFlagPrefab } from '@/guild/core/guildCreateFlagPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const CELL = { width: 84, height: 100 };

/**
 * One template serves both lists. The frame that marks the choice comes before the banner, so it
 * lies behind it.
 */
const Choice = (
  <node {...CELL} is={ScrollViewEItem}>
    <Frame name="_chosen" look="select" tint={color.accent} {...CELL} />
    <GuildBanner name="_choice" scaleX={0.7} scaleY={0.7} />
  </node>
);

/**
 * The heading starts at -160, which is also the list's left edge: 110 - 540 / 2. Six cells fit at
 * a spacing of 90.
 */
const Choices = ({ name, lan, y }: { name: string; lan: string; y: number }): Piece => [
  <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-160} y={y + 72} />,
  <List name={name} horizontal width={540} height={110} space={90} x={110} y={y} cell={Choice} />,
];

/**
 * The two groups are 164 apart, which leaves room for the lower heading beneath the upper list.
 */
export default (
  <Dialog title="guild_flag" width={860} height={460} is={guildCreateFlagPrefab}>
    <GuildBanner x={-284} y={-20} scaleX={1.9} scaleY={1.9} />
    <Choices name="_colours" lan="guild_flagColour" y={46} />
    <Choices name="_shapes" lan="guild_flagShape" y={-118} />
  </Dialog>
);
