import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { countDeal } from '@/economy/battle_pass/countDeals';
import { shopBuyPrefab } from '@/shops/shopBuyPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { warOrderBuyPrefab } from '../battle_pass/warOrderBuyPrefab';
import { type TradeGoodsOffer, type TradeHolding, tradeHelper } from './tradeHelper';

const DIALOG = 'mainScene/prefabs/warOrderPrefab/warOrderBuyPrefab';

const coinOf = (): number => tradeHelper.getTradeConfigureData('coin_itemid')[0] ?? 0;

/** What purchases and sales have in common. */
const trading = () => ({
  coin: coinOf(),
  fill: () => `${tradeHelper.getWarehouseCount()}/${tradeHelper.getTradeConfigureData('bag')[0] ?? 0}`,
  buyCoins: () => shopBuyPrefab.show({ shopId: 4, goodsId: 2, notCheckBefore: true }),
});

function finish(text: string, done: () => void): void {
  Invoke.Event.emit(EventKeyEnum.TRADE_BUY);
  TooltipText.i18nShow(text);
  done();
}

/** The city in which the player stands has other prices on another day. */
const city = (): number => tradeHelper.getSerData().curLattice;

countDeal('trade', ({ goodsId }: TradeGoodsOffer) => {
  const { curPrice } = tradeHelper.getOffers(city()).find((offer) => offer.goodsId === goodsId) ?? {};
  if (curPrice === undefined) return undefined;
  const coins = (): number => Invoke.Bag.getItemCount(coinOf());
  return {
    ...trading(),
    range: tradeHelper.getWarehouseRoom(),
    amounts: (num) => [
      { id: coinOf(), num: curPrice * num },
      { id: goodsId, num },
    ],
    most: () => Math.floor(coins() / curPrice),
    confirm(num, done) {
      if (curPrice * num > coins()) TooltipText.i18nShow('4_wish23');
      else if (tradeHelper.getWarehouseRoom() <= 0) TooltipText.i18nShow('7_trade33');
      else tradeHelper.buy({ goodsId, num }, () => finish('4_WARORDER33', done));
    },
  };
});

countDeal('tradeSale', ({ saleId }: TradeHolding) => {
  const holding = tradeHelper.getHoldings(city()).find((one) => one.saleId === saleId);
  if (!holding) return undefined;
  const { goodsId, num: owned, currentPrice } = holding;
  return {
    ...trading(),
    range: owned,
    button: '7_trade28',
    amounts: (num) => [
      { id: goodsId, num },
      { id: coinOf(), num: currentPrice * num },
    ],
    most: () => owned,
    confirm: (num, done) => tradeHelper.sale({ goodsDynamicId: saleId, num }, () => finish('7_trade29', done)),
  };
});

export const askToBuy = (offer: TradeGoodsOffer | null | undefined): void =>
  openScreen<warOrderBuyPrefab>(DIALOG, 'Canvas', 'trade', offer);

export const askToSell = (holding: TradeHolding | null | undefined): void =>
  openScreen<warOrderBuyPrefab>(DIALOG, 'Canvas', 'tradeSale', holding);
