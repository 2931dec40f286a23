import { color, Frame, font, TextButton } from '@kit';
import { Widget } from '@/engine';
import { pveFantasyBattleBuff } from '@/modes/pve/fantasy/battlePanels';
import { Buffs } from './boss';

export default (
  <node width={330} height={40} is={pveFantasyBattleBuff}>
    <Widget top={96} />
    <TextButton name="_btnFantasyBuff" lan="fantasy_buffs" size={font.small} width={150} height={40} />
    <Frame name="_buffs" look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={330} height={104} y={-78}>
      <Buffs width={310} />
    </Frame>
  </node>
);
