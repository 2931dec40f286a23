/*
 * Draws one page of enemies as two rows of three cards. guildWar2Prefab turns these pages and
 * sizes its page view by SIZE.
 */
import { color, Frame, font, Head, HitPoints, Image, Tag, Text } from '@kit';
import { Button, type Piece, part } from '@/engine';
import { guildWar2HeroItemPrefab, guildWar2ItemPrefab } from '@/guild/matched/guildWar2ItemPrefab';
import { PAGE } from '@/guild/matched/matchPages';

export const SIZE = { width: 800, height: 380 } as const;
const CARD = { width: 250, height: 180 } as const;
const COLUMNS = 3;

/**
 * Card 4 has column 4 % 3 = 1, so it stands at 0 in the lower row. There are just two rows: a card
 * 6 would land on card 3, so PAGE must not exceed 6.
 */
const Member = ({ i }: { i: number }): Piece => (
  <Frame
    name={`_guildWar2HeroItemPrefab${i}`}
    {...CARD}
    x={((i % COLUMNS) - 1) * 264}
    y={i < COLUMNS ? 96 : -96}
    is={guildWar2HeroItemPrefab}
  >
    {part(Button)}
    <Head x={-68} y={14} scaleX={0.9} scaleY={0.9} />
    <Text name="_userName" lan="" bold align="left" x={-10} y={42} width={124} />
    <Image path="kit/iconPower" tint={color.gold} width={16} height={16} x={-2} y={10} />
    <Text name="_power" size={font.small} tint={color.gold} align="left" x={12} y={10} width={100} />
    <HitPoints x={24} y={-24} size={20} />
    <Tag name="_defeated" lan="7_guildwar6" tint={color.soft} width={110} height={26} x={-60} y={-64} />
  </Frame>
);

export default (
  <node name="guildWar2ItemPrefab" {...SIZE} is={guildWar2ItemPrefab}>
    {Array.from({ length: PAGE }, (_, i) => (
      <Member i={i} />
    ))}
  </node>
);
