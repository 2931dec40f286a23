/*
 * Lists the goods of the draw exchange two across, each with its icon, price, purchase limit and
 * exchange button.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Price, Text, TextButton } from '@kit';
import {
  buildActivityLimitExchangeItemPrefab,
  buildActivityLimitExchangePrefab,
} from '@/economy/draws/activity/buildActivityLimitExchangePrefab';

/**
 * _btn and _btn1 share x = 136, so they would overlap if both showed.
 */
const Good = (
  <Frame
    name="buildActivityLimitExchangeItemPrefab"
    look="row"
    width={400}
    height={120}
    is={buildActivityLimitExchangeItemPrefab}
  >
    <ItemIcon size={88} x={-140} />
    <Price x={-10} y={16} />
    <Text name="_labLimitBuy" lan="" size={font.tiny} tint={color.soft} x={-2} y={-30} width={170} />
    <TextButton name="_btn" lan="draws_exchange" kind="main" size={font.small} width={100} height={46} x={136} />
    <Text name="_btn1" lan="3_buySysShop2" size={font.small} tint={color.soft} width={100} x={136} />
  </Frame>
);

/**
 * Two goods of 400 take 800 of the 830 width, and rows of 120 set 128 apart leave a gap of 8.
 */
export default (
  <Dialog title="draws_exchange" width={900} height={580} is={buildActivityLimitExchangePrefab}>
    <List name="_scrollview" width={830} height={460} space={128} columns={2} y={-26} cell={Good} />
  </Dialog>
);
