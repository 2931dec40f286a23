/*
 * Pairs limitTimeExchange for the page with limitTimeExchangeItem for its goods, in the shared
 * exchange layout.
 */
import { limitTimeExchange } from '@/activities/general/exchange/limitTimeExchange';
import { limitTimeExchangeItem } from '@/activities/general/exchange/limitTimeExchangeItem';
import { ExchangePage } from '../limitTimeExchange/exchangePage';

export default <ExchangePage good={limitTimeExchangeItem} is={limitTimeExchange} />;
