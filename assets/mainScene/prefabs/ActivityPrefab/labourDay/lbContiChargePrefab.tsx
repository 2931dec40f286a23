/*
 * Places the two-tier charge list on an activity page, passing a separate node name for the need
 * of either tier.
 */
import { ActivityPage } from '@kit';
import { lbContiChargePrefab } from '@/economy/gifts/chargeDays/lbContiChargePrefab';
import { TwoTiers } from '../NationalDay/charge';

export default (
  <ActivityPage title="contiCharge_title" text="contiCharge_text" time="_timeCoutdown" is={lbContiChargePrefab}>
    <TwoTiers name="_scrollview" needs={['_payNum2', '_payNum3']} />
  </ActivityPage>
);
