/*
 * Has the same exchange layout as summerExchangePrefab, but with exchangePrefab and
 * exchangeItemPrefab as components.
 */
import { exchangeItemPrefab } from '@/activities/general/exchange/exchangeItemPrefab';
import { exchangePrefab } from '@/activities/general/exchange/exchangePrefab';
import { ExchangePage } from '../limitTimeExchange/exchangePage';

export default <ExchangePage good={exchangeItemPrefab} is={exchangePrefab} />;
