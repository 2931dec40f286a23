/*
 * Adds the boss's remaining health to the screen of a lost battle, reusing the bar from
 * `boss.tsx`.
 */
import { color, Frame, font, Text } from '@kit';
import { pveFantasyEndLose } from '@/modes/pve/fantasy/battlePanels';
import { HpLeft } from './boss';

export default (
  <Frame look="row" width={560} height={150} is={pveFantasyEndLose}>
    <Text lan="fantasy_left" bold tint={color.gold} size={font.body} y={46} width={500} />
    <HpLeft width={480} y={-6} />
  </Frame>
);
