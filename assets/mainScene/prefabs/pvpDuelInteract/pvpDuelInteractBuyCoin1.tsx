/*
 * Lays out the dialog for buying coins: the item with its name, limit and an amount on the left,
 * what the player owns on the right, the chosen number above its steps, and the total price above
 * the buttons. `pvpDuelInteractBuyCoin1` runs it.
 */
import { color, Dialog, font, ItemIcon, Steps, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pvpDuelInteractBuyCoin1 } from '@/modes/duel/pvpDuelInteractBet';

/**
 * `_icon` belongs to `_labCount` and `_icon1` to `_labTotalPrice`; neither gets an image here, so
 * code has to set both. The owned caption ends at x = 206 and its figure starts at 216, so the two
 * grow apart.
 */
export default (
  <Dialog title="duel_buy" width={700} height={500} is={pvpDuelInteractBuyCoin1}>
    <ItemIcon size={92} x={-250} y={110} />
    <Text name="_labName" lan="" bold align="left" x={-184} y={136} width={240} />
    <Text name="_labLimitBuy" lan="" size={font.small} tint={color.soft} align="left" x={-184} y={104} width={240} />
    <node name="_icon" width={32} height={32} x={-168} y={72}>
      <Sprite />
    </node>
    <Text name="_labCount" tint={color.gold} align="left" x={-144} y={72} width={80} />
    <Text lan="duel_owned" size={font.small} tint={color.soft} align="right" x={206} y={136} width={140} />
    <Text name="_labPayItemCount" align="left" x={216} y={136} width={110} />
    <Text name="_num" size={font.title} bold y={24} width={200} />
    <Steps y={-30} />
    <node name="_icon1" width={36} height={36} x={-24} y={-92}>
      <Sprite />
    </node>
    <Text name="_labTotalPrice" bold tint={color.gold} align="left" x={4} y={-92} width={120} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-170} />
    <TextButton name="_btnBuy" lan="duel_buyNow" kind="main" x={110} y={-170} />
  </Dialog>
);
