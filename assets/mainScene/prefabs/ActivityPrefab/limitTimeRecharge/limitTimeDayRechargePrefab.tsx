import { CLAIM_ROW, ClaimRow, ListPage } from '@kit';
import { limitTimeDayRechargeItemPrefab } from '@/activities/general/limitTimeDayRechargeItemPrefab';
import { limitTimeDayRechargePrefab } from '@/activities/general/limitTimeDayRechargePrefab';

const cell = (
  <ClaimRow
    name="limitTimeDayRechargeItemPrefab"
    received="_blackBg"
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
