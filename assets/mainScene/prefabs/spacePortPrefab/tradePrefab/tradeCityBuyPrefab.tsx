/*
 * Draws a row for a good the player holds: its name, three captioned figures and a wide text at
 * the end.
 */
import { color, font, Text } from '@kit';
import { tradeCityBuyPrefab } from '@/economy/trade/tradeCityBuyPrefab';
import { CityRow } from './cityRow';

/**
 * Captions sit at y 14 and their figures at -12; a pair shares its x, and the columns stand 88
 * apart.
 */
const name = { size: font.tiny, tint: color.soft, y: 14 } as const;
const value = { size: font.small, bold: true, y: -12 } as const;

export default (
  <CityRow name="tradeCityBuyPrefab" is={tradeCityBuyPrefab}>
    <Text name="_itemName" lan="" bold outline={color.deep} align="left" x={-300} width={170} />
    <Text lan="trade_held" {...name} x={-90} width={80} />
    <Text name="_haveNum" {...value} x={-90} width={80} />
    <Text lan="trade_paid" {...name} x={-2} width={80} />
    <Text name="_itemPrice" {...value} x={-2} width={80} />
    <Text lan="trade_worth" {...name} x={86} width={80} />
    <Text name="_saleitemPrice" {...value} x={86} width={80} />
    <Text name="_itemNum" lan="" size={font.small} bold x={220} width={176} />
  </CityRow>
);
