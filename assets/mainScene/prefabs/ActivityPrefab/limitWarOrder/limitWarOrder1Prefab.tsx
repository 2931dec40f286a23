/*
 * Sets up the day pass page with three tiers, whose text keys run from free to gold.
 */
import { DayPassPage } from '@kit';
import { limitWarOrder1Prefab, limitWarOrderItem1Prefab } from '@/economy/battle_pass/limitWarOrderPrefab';

export default (
  <DayPassPage
    tiers={['limitWarOrder_free', 'limitWarOrder_silver', 'limitWarOrder_gold']}
    day={limitWarOrderItem1Prefab}
    dayName="limitWarOrderItem1Prefab"
    is={limitWarOrder1Prefab}
  />
);
