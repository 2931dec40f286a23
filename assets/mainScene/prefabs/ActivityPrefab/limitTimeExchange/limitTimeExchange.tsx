/*
 * Lays out the exchange page as four columns of cards below a custom head, which takes the place
 * of a plain title and text.
 */
import { ExchangeCard, GIFT_CARD, ListPage } from '@kit';
import { limitTimeExchange } from '@/activities/general/exchange/limitTimeExchange';
import { limitTimeExchangeItem } from '@/activities/general/exchange/limitTimeExchangeItem';
import exchangeHead from './exchangeHead';

export default (
  <ListPage
    head={exchangeHead}
    space={GIFT_CARD.space}
    columns={4}
    cell={<ExchangeCard name="limitTimeExchangeItem" is={limitTimeExchangeItem} />}
    is={limitTimeExchange}
  />
);
