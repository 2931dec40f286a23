/*
 * Shows a small window with a star, a text and two buttons over a backdrop. Backdrop and window
 * each carry `BlockInput`, so a press on the window does not reach the backdrop, nor one on the
 * backdrop the screen behind.
 */
import { Backdrop, color, Fill, Frame, Image, Rich, TextButton } from '@kit';
import { BlockInput } from '@/engine';
import { pvpDuelPalaceTipsPrefab } from '@/modes/duel/palaceLuck';

export default (
  <node width={1280} height={720} is={pvpDuelPalaceTipsPrefab}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_main" look="window" width={600} height={340}>
      <BlockInput />
      <Image path="kit/iconStar" tint={color.gold} width={64} height={64} y={94} />
      <Rich lan="duel_lucky" width={500} y={16} />
      <TextButton name="_btnLeft" lan="3_common1" x={-120} y={-100} />
      <TextButton name="_btnRight" lan="duel_toDraws" kind="main" x={120} y={-100} />
    </Frame>
  </node>
);
