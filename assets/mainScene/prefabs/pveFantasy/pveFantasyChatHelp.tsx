/*
 * Draws a boss's call for help as a compact row with a button to go there.
 */
import { color, Frame, font, Text, TextButton } from '@kit';
import { pveFantasyChatHelp } from '@/modes/pve/fantasy/pveFantasyChatHelp';

/**
 * The texts end at -232 + 340 = 108 and the button starts at 127, so a long boss name has 19 units
 * to spare.
 */
export default (
  <Frame
    name="_pveFantasyChatHelp"
    look="row"
    tint={color.accent}
    width={490}
    height={66}
    x={46}
    y={-14}
    is={pveFantasyChatHelp}
  >
    <Text lan="fantasy_asks" size={font.tiny} tint={color.soft} align="left" x={-232} y={16} width={340} />
    <Text name="_labBoss" lan="" size={font.small} bold align="left" x={-232} y={-12} width={340} />
    <TextButton name="_btnGo" lan="activity_go" kind="main" size={font.small} width={106} height={46} x={180} />
  </Frame>
);
