/*
 * Lays out a page of packs: four tabs and a countdown along the top, and a scrolling grid of offer
 * cards below. The tabs carry no text of their own and are numbered from 1, each with its own
 * reminder.
 */
import { ActivityPage, color, font, List, Tab, Text } from '@kit';
import { rechargeGift } from '@/economy/recharge/rechargeGift';
import { rechargeGiftItem } from '@/economy/recharge/rechargeGiftItem';
import { ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { OFFER, OfferCard } from './offerCard';

/**
 * The tab offsets are centred on 2.5, so kinds 1 to 4 land at -237, -79, 79 and 237, with 8
 * between tabs 150 wide. Spreading OFFER gives the list the column count, row step and width that
 * match the card.
 */
export default (
  <ActivityPage is={rechargeGift}>
    <node name="_tabs" width={640} height={52} x={-166} y={274}>
      <ToggleGroup />
      {[1, 2, 3, 4].map((kind) => (
        <Tab name={`_toggle${kind}`} lan="" width={150} height={48} x={(kind - 2.5) * 158} is={Reminder} />
      ))}
    </node>
    <node name="_time" width={300} height={30} x={320} y={274}>
      <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={154} width={300} />
    </node>
    <List
      name="_scrollview"
      {...OFFER}
      height={536}
      y={-30}
      cell={<OfferCard name="rechargeGiftItem" is={rechargeGiftItem} />}
    />
  </ActivityPage>
);
