/*
 * Reuses the limited-time exchange page, with limitTimeExchangeItem as its goods cell, under the
 * christmasExchange class.
 */
import { christmasExchange } from '@/activities/festival/panels/exchange/festivalExchanges';
import { limitTimeExchangeItem } from '@/activities/general/exchange/limitTimeExchangeItem';
import { ExchangePage } from '../limitTimeExchange/exchangePage';

export default <ExchangePage good={limitTimeExchangeItem} is={christmasExchange} />;
