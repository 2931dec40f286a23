/*
 * Shows a text bubble above a screen-sized button, `_btnClose`. The button comes before `_layer`,
 * so it lies behind the bubble and takes presses beside it.
 */
import { Fill, Frame, font, Rich } from '@kit';
import { Button, part } from '@/engine';
import { pvpDuelInteractEncourageTip } from '@/modes/duel/encourage';

export default (
  <node width={1280} height={720} is={pvpDuelInteractEncourageTip}>
    <Fill />
    <node name="_btnClose" width={1280} height={720}>
      <Fill />
      {part(Button)}
    </node>
    <Frame name="_layer" look="bubble" border={20} width={380} height={130}>
      <Rich name="_labTip" size={font.small} width={340} />
    </Frame>
  </node>
);
