/*
 * Sets up the kit's day pass page with two tiers, and with the class and node name for its day
 * cells.
 */
import { DayPassPage } from '@kit';
import { limitWarOrderItemPrefab, limitWarOrderPrefab } from '@/economy/battle_pass/limitWarOrderPrefab';

export default (
  <DayPassPage
    tiers={['limitWarOrder_free', 'limitWarOrder_gold']}
    day={limitWarOrderItemPrefab}
    dayName="limitWarOrderItemPrefab"
    is={limitWarOrderPrefab}
  />
);
