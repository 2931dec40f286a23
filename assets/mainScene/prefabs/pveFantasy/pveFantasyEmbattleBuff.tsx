import { color, Frame, font, Text } from '@kit';
import { pveFantasyEmbattleBuff } from '@/modes/pve/fantasy/battlePanels';
import { Buffs } from './boss';

// Between the title and the units.
export default (
  <node width={310} height={10} is={pveFantasyEmbattleBuff}>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={310} height={118} x={-40} y={64}>
      <Text lan="fantasy_buffs" size={font.small} bold tint={color.accent} y={43} width={290} />
      <Buffs width={294} y={-14} />
    </Frame>
  </node>
);
