import { ExchangeCard, GIFT_CARD, ListPage } from '@kit';
import { exchangeItemPrefab } from '@/activities/general/exchange/exchangeItemPrefab';
import { exchangePrefab } from '@/activities/general/exchange/exchangePrefab';
import exchangeHead from '../limitTimeExchange/exchangeHead';

export default (
  <ListPage
    head={exchangeHead}
    space={GIFT_CARD.space}
    columns={4}
    cell={<ExchangeCard name="exchangeItemPrefab" is={exchangeItemPrefab} />}
    is={exchangePrefab}
  />
);
