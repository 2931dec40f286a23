/*
 * Builds the daily recharge dialog, with three tabs over one content area. The gift panel and the
 * empty `_room` node have the same size and position, so content put in `_room` lies exactly over
 * the gift panel. The gift panel reuses the deal cards of the daily gift page.
 */
import { color, Dialog, font, IconButton, Tab, Text, TextButton } from '@kit';
import { dailyRechargeGiftItemPrefab } from '@/economy/gifts/daily/dailyRechargeGiftItemPrefab';
import { dailyRechargeGiftPrefab } from '@/economy/gifts/daily/dailyRechargeGiftPrefab';
import { dailyRechargePrefab } from '@/economy/gifts/daily/dailyRechargePrefab';
import { ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { Deal, Deals } from '../dailyGift/deals';

/**
 * Tabs stand 244 apart, which leaves a gap of 14. For `tier`, place 2 gives x 0 and place 3 gives
 * x 244, beside the gift tab at -244.
 */
const TAB = { width: 230, height: 52 };

/** The amount to pay on a day. */
const tier = (name: string, place: number) => (
  <Tab name={name} label={`_labPay${place}_1`} lan="" {...TAB} x={(place - 2) * 244} is={Reminder} />
);

export default (
  <Dialog box="_main" title="dailyRecharge_title" width={1040} height={640} is={dailyRechargePrefab}>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} x={410} y={280} />
    <node name="tabs" width={760} height={52} x={-120} y={222}>
      <ToggleGroup />
      <Tab name="_btnGift" lan="system_open_71" {...TAB} x={-244} is={Reminder} />
      {tier('_btnOne', 2)}
      {tier('_btnTwo', 3)}
    </node>
    <TextButton name="_btn_recharg" lan="recharge_title" size={font.small} width={150} height={46} x={400} y={222} />
    <node name="_dailyRechargeGiftPrefab" width={1000} height={480} y={-56} is={dailyRechargeGiftPrefab}>
      <Deals
        cell={
          <Deal name="dailyRechargeGiftItemPrefab" is={dailyRechargeGiftItemPrefab}>
            <Text lan="dailyGift_deal" size={font.body} bold tint={color.gold} y={126} />
          </Deal>
        }
      />
    </node>
    <node name="_room" width={1000} height={480} y={-56} />
  </Dialog>
);
