/*
 * Shows the facts about a driver, a line on ownership and a button for the ways to get one.
 * `closable` is off; the mask bears the name `_btn_close` instead.
 */
import { color, Dialog, DriverFacts, font, Text, TextButton } from '@kit';
import { itemPilot } from '@/fleet/driver/itemPilot';

export default (
  <Dialog is={itemPilot} width={560} height={560} mask="_btn_close" closable={false}>
    <DriverFacts y={190} skills={204} />
    <Text name="_labOwned" lan="driver_owned" size={font.small} tint={color.gold} width={520} y={-198} />
    <TextButton name="_btn_get" lan="itemInfo_ways" width={220} height={48} y={-240} />
  </Dialog>
);
