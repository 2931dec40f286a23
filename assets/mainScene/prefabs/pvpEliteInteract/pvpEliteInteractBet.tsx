/*
 * Lays out the betting dialog: name and coin count on the top line, the chosen amount above a
 * stepper, and cancel and bet buttons at the bottom.
 */
import { color, Dialog, font, Steps, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pvpEliteInteractBet } from '@/modes/elite/pvpEliteInteractBet';

/**
 * The amount is right-aligned at x 0 and the maximum left-aligned at x 4, so the two read as one
 * figure however many digits either has.
 */
export default (
  <Dialog title="live_support" width={680} height={400} is={pvpEliteInteractBet}>
    <Text name="_labName" bold align="left" x={-290} y={96} width={280} />
    <Text lan="elite_coins" size={font.small} tint={color.soft} align="right" x={160} y={96} width={180} />
    <node name="_icon" width={44} height={44} x={190} y={96}>
      <Sprite />
    </node>
    <Text name="_labCount" bold align="left" x={218} y={96} width={90} />
    <Steps y={-10} />
    <Text name="_num" size={font.head} bold tint={color.gold} align="right" x={0} y={40} width={120} />
    <Text name="_labMax" align="left" x={4} y={40} width={120} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-130} />
    <TextButton name="_btnBet" lan="elite_bet" kind="main" x={110} y={-130} />
  </Dialog>
);
