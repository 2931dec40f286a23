/*
 * Asks whether to buy tokens, showing the price and how many are left.
 */
import { color, Dialog, font, Rich, Row, Text, TextButton } from '@kit';
import { pvpColstarTokenBuy } from '@/modes/pvp_cross/star_map/pvpColstarTokenBuy';

/**
 * The dialog is not closable, so the answer goes through _btnL or _btnR; the buying button is the
 * one marked main.
 */
export default (
  <Dialog title="colstar_buyToken" width={620} height={320} closable={false} is={pvpColstarTokenBuy}>
    <Rich name="_labPrice" size={font.head} y={34} width={520} />
    <Text name="_labLeft" lan="" size={font.small} tint={color.soft} y={-26} width={520} />
    <Row gap={36} y={-98}>
      <TextButton name="_btnL" lan="3_common1" width={200} />
      <TextButton name="_btnR" lan="shop_buy" kind="main" width={200} />
    </Row>
  </Dialog>
);
