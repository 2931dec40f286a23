/*
 * Lays out the purchase dialog that pvpQualifyingBuy drives through the named nodes. The amount is
 * aligned right to x 6 and the maximum left from x 8, so both grow outwards from one seam whatever
 * their length.
 */
import { color, Dialog, font, Steps, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pvpQualifyingBuy } from '@/modes/qualifying/pvpQualifyingBuy';

export default (
  <Dialog title="qualifying_buy" width={680} height={420} is={pvpQualifyingBuy}>
    <Text name="_labEnableBuyCount" lan="" size={font.small} tint={color.soft} y={110} width={600} />
    <Text name="_labTitle" lan="" bold y={66} width={600} />
    <Steps />
    <node name="_icon" width={40} height={40} x={-66} y={-66}>
      <Sprite />
    </node>
    <Text name="_num" bold align="right" x={6} y={-66} />
    <Text name="_labMax" bold align="left" x={8} y={-66} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-140} />
    <TextButton name="_btnBet" lan="3_common2" kind="main" x={110} y={-140} />
  </Dialog>
);
