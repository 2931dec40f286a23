import { color, Frame, font, Text } from '@kit';
import { pveFantasyEmbattleBuff } from '@/modes/pve/fantasy/battlePanels';
import { Buffs } from './boss';

export default (
  <Frame look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={330} height={146} is={pveFantasyEmbattleBuff}>
    <Text lan="fantasy_buffs" size={font.small} bold tint={color.accent} y={52} width={300} />
    <Buffs width={310} y={-14} />
  </Frame>
);
