import '@/economy/trade/tradeDeals';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving('trade', { goodsId: 2801, curPrice: 96, percent: 0 }));
