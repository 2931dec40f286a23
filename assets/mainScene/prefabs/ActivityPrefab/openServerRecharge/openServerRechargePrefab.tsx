/*
 * Lays out the recharge activity: a scrolling list of purchase rows with a separate free reward
 * beneath it. The rows come from one cell template with its own component, while the free reward
 * belongs to the page and its component. Both sit inside ActivityPage, which also receives the
 * name for the time text.
 */
import { ActivityPage, CLAIM_ROW, ClaimRow, color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { openServerRechargeItemPrefab } from '@/activities/open_server/recharge/openServerRechargeItemPrefab';
import { openServerRechargePrefab } from '@/activities/open_server/recharge/openServerRechargePrefab';

const price = <Text name="_labPrice" lan="" size={font.body} bold tint={color.dark} width={120} />;

const cell = (
  <ClaimRow
    name="openServerRechargeItemPrefab"
    claim="_btnBuy"
    hasBar={false}
    ahead="_ahead"
    price={price}
    is={openServerRechargeItemPrefab}
  />
);

/**
 * The list spans y -131 to 251 and the free row -247 to -141, which leaves a gap of 10, so a
 * taller list would run into the free row. Inside that row, _btnReceive and _btnLocked share x
 * 386.
 */
export default (
  <ActivityPage
    title="openServerRecharge_title"
    text="openServerRecharge_text"
    time="_timeCoutdown"
    is={openServerRechargePrefab}
  >
    <List name="_scrollview" width={960} height={382} y={60} space={CLAIM_ROW.space} cell={cell} />
    <Frame name="_free" look="row" tint={color.gold} width={940} height={106} y={-194}>
      <ItemIcon size={84} x={-404} />
      <Text lan="openServerRecharge_free" size={font.body} bold align="left" x={-340} width={560} />
      <TextButton
        name="_btnReceive"
        lan="activity_claim"
        kind="main"
        size={font.small}
        width={136}
        height={50}
        x={386}
      />
      <Text name="_btnLocked" lan="" size={font.body} bold tint={color.soft} x={386} width={150} />
    </Frame>
  </ActivityPage>
);
