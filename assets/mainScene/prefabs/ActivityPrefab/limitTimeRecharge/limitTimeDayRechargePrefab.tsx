/*
 * Lists daily recharge goals in claim rows without a progress bar.
 */
import { CLAIM_ROW, ClaimRow, ListPage } from '@kit';
import { limitTimeDayRechargeItemPrefab } from '@/activities/general/limitTimeRecharge/limitTimeDayRechargeItemPrefab';
import { limitTimeDayRechargePrefab } from '@/activities/general/limitTimeRecharge/limitTimeDayRechargePrefab';

/**
 * Apart from the received mark, this row names an `_ahead` part, which the row of the plain
 * recharge page leaves out.
 */
const cell = (
  <ClaimRow
    name="limitTimeDayRechargeItemPrefab"
    received="_blackBg"
    ahead="_ahead"
    go="_btnGo"
    hasBar={false}
    is={limitTimeDayRechargeItemPrefab}
  />
);

export default (
  <ListPage
    title="limitTimeDayRecharge_title"
    text="limitTimeDayRecharge_text"
    space={CLAIM_ROW.space}
    cell={cell}
    is={limitTimeDayRechargePrefab}
  />
);
