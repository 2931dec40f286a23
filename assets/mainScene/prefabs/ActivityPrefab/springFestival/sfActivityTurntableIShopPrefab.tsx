/*
 * Lays out the turntable shop: current score on top, the goods in a list, and a closing note
 * below.
 */
import { CLAIM_ROW, color, Dialog, font, List, Text } from '@kit';
import { sfActivityTurntableIShopPrefab } from '@/activities/festival/panels/turntable/sfActivityTurntableIShopPrefab';
import good from './sfActivityTurntableIShopItemPrefab';

/**
 * The list takes width and spacing from CLAIM_ROW, which also sizes the imported row, so the two
 * stay matched.
 */
export default (
  <Dialog title="turntable_shop" width={1020} height={620} is={sfActivityTurntableIShopPrefab}>
    <Text name="_currentSorce" lan="" size={font.body} bold tint={color.gold} y={230} width={400} />
    <List name="_scrollview" width={CLAIM_ROW.width} height={456} y={-21} space={CLAIM_ROW.space} cell={good} />
    <Text lan="turntable_lapse" size={font.small} tint={color.soft} y={-276} width={900} />
  </Dialog>
);
