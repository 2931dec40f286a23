/*
 * Reuses the limited-time exchange page with the general exchange row and a festival component.
 */
import { sfLimitTimeExchangePrefab } from '@/activities/festival/panels/exchange/festivalExchanges';
import { exchangeItemPrefab } from '@/activities/general/exchange/exchangeItemPrefab';
import { ExchangePage } from '../limitTimeExchange/exchangePage';

export default <ExchangePage good={exchangeItemPrefab} is={sfLimitTimeExchangePrefab} />;
