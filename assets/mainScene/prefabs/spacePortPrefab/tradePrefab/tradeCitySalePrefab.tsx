/*
 * Lays out one sale row inside the shared CityRow: goods name, icon, price, a direction mark and
 * an amount. _up and _down use one picture at the same spot, with scaleY -1 flipping the first, so
 * they overlap if both show.
 */
import { color, Image, Text } from '@kit';
import { tradeCitySalePrefab } from '@/economy/trade/tradeCitySalePrefab';
import { CityRow } from './cityRow';

export default (
  <CityRow name="tradeCitySalePrefab" is={tradeCitySalePrefab}>
    <Text name="_itemName" lan="" bold outline={color.deep} align="left" x={-300} width={200} />
    <Image name="_itemIcon" path="$bundleRes/public/itemIconMin/coin_trade" width={36} height={36} x={-30} />
    <Text name="_itemPrice" bold x={15} width={70} />
    <Image name="_up" path="kit/iconDown" tint={color.soft} scaleY={-1} width={22} height={22} x={170} />
    <Image name="_down" path="kit/iconDown" tint={color.soft} width={22} height={22} x={170} />
    <Text name="_itemNum" bold outline={color.deep} align="right" x={296} width={110} />
  </CityRow>
);
