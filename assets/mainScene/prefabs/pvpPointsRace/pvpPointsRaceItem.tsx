/*
 * Lays out one opponent's card, with head, name, server, combat and points above the fight button.
 * Its parts are plain nodes, and pvpPointsRaceItem on the frame drives them.
 */
import { color, Frame, font, Head, Text, TextButton } from '@kit';
import { pvpPointsRaceItem } from '@/modes/points_race/pvpPointsRaceItem';

/**
 * The caption and figure pairs meet at the middle, 8 to each side, so long numbers grow to the
 * right and never into their caption.
 */
export default (
  <Frame width={280} height={320} is={pvpPointsRaceItem}>
    <Head y={96} />
    <Text name="_labName" bold y={28} width={256} />
    <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} y={4} width={256} />
    <Text lan="pointsRace_combat" size={font.small} tint={color.soft} align="right" x={-8} y={-28} />
    <Text name="_labCombat" size={font.small} bold align="left" x={8} y={-28} />
    <Text lan="pointsRace_points" size={font.small} tint={color.soft} align="right" x={-8} y={-54} />
    <Text name="_labPoints" size={font.small} bold tint={color.gold} align="left" x={8} y={-54} />
    <TextButton name="_btnFight" lan="3_pvpPointsRace9" kind="main" width={190} y={-112} />
  </Frame>
);
