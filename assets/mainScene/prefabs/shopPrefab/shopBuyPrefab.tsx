/*
 * Lays out the purchase dialog with the good, the count picker and a buy button that carries the
 * price. The component comes in through `is`, so the same look can serve another one.
 */
import { CountPicker, color, Dialog, font, ItemIcon, Text, TextButton } from '@kit';
import { type Parts, type Piece, Sprite } from '@/engine';
import { shopBuyPrefab } from '@/shops/shopBuyPrefab';

/** Asks how many of a good the player wants; the look of a `shopBuyPrefab`. */
export const Purchase = ({ is }: { is: Parts }): Piece => (
  <Dialog title="shop_buy" width={660} height={420} is={is}>
    <ItemIcon x={-210} y={66} />
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-130} y={84} width={400} />
    <Text name="_labOwned" lan="" size={font.small} tint={color.soft} align="left" x={-130} y={46} width={400} />
    <CountPicker y={-40} />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={230} height={60} y={-140}>
      <node name="_imgPrice" width={38} height={38} x={-72}>
        <Sprite />
      </node>
    </TextButton>
  </Dialog>
);

/**
 * The prefab itself is this look bound to shopBuyPrefab.
 */
export default <Purchase is={shopBuyPrefab} />;
