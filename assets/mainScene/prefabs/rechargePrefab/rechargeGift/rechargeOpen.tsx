/*
 * Shows offer cards on a titled list page, driven by rechargeOpen. Columns and row step come from
 * OFFER, so a change there also moves the cards of the tabbed gift page.
 */
import { ListPage } from '@kit';
import { rechargeOpen } from '@/economy/recharge/rechargeOpen';
import { rechargeOpenItem } from '@/economy/recharge/rechargeOpenItem';
import { OFFER, OfferCard } from './offerCard';

export default (
  <ListPage
    title="recharge_newRole"
    text="recharge_newRoleText"
    columns={OFFER.columns}
    space={OFFER.space}
    cell={<OfferCard name="rechargeOpenItem" is={rechargeOpenItem} />}
    is={rechargeOpen}
  />
);
