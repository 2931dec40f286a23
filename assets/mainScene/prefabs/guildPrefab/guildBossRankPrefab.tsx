/*
 * Draws the small ranking panel beside the boss: three medal places at the top, then, under a
 * line, the player's own rank, damage and rewards, and a button for the full ranking.
 */
import { color, Frame, font, Image, ItemList, Line, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { guildBossRankPrefab } from '@/guild/boss/guildBossRankPrefab';

/**
 * Exported for whatever has to reserve room for this panel.
 */
export const SIZE = { width: 300, height: 452 };

/**
 * Returns siblings without a wrapping node, so the place number in each name keeps the three sets
 * apart, as in _labName1 and _labName2. The vacant text starts inactive at the same spot as the
 * name, which it replaces when nobody holds the place. The name ends at 34 and the score begins at
 * 38.
 */
const Place = ({ place, y }: { place: number; y: number }): Piece => [
  <Image path={`public/rank/rank${place}`} width={44} height={44} x={-116} y={y} />,
  <Text
    name={`_vacant${place}`}
    lan="4_activity8"
    size={font.small}
    tint={color.soft}
    align="left"
    x={-82}
    y={y}
    active={false}
  />,
  <Text name={`_labName${place}`} size={font.small} bold align="left" x={-82} y={y} width={116} />,
  <Text name={`_labScore${place}`} size={font.small} tint={color.gold} align="right" x={138} y={y} width={100} />,
];

/**
 * Places 1, 2 and 3 land at y 150, 98 and 46. The third medal reaches down to 24, which just
 * clears the line at 14.
 */
export default (
  <Frame name="guildBossRankPrefab" {...SIZE} is={guildBossRankPrefab}>
    <Text lan="4_guild136" size={font.head} bold y={196} width={270} />
    {[1, 2, 3].map((place) => (
      <Place place={place} y={202 - 52 * place} />
    ))}
    <Line width={270} y={14} />
    <Text name="_labRank" lan="" size={font.small} align="left" x={-138} y={-10} width={150} />
    <Text name="_labHurt" size={font.small} tint={color.gold} align="right" x={138} y={-10} width={120} />
    <Text name="_labReward" lan="" size={font.small} tint={color.soft} align="left" x={-138} y={-42} />
    <ItemList name="_rewards" columns={3} lines={1} size={78} y={-100} />
    <TextButton name="_rankDetail" lan="guildBoss_rankDetail" width={220} height={50} y={-186} />
  </Frame>
);
