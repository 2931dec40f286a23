/*
 * Shows the purchase dialog for the first offer of the current lattice; the first import binds no
 * name and is there for its side effects.
 */
import '@/economy/trade/tradeDeals';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { giving, sample } from '../../../../tools/preview/sample';
import { standInCity } from '../../../../tools/preview/trade';

export default sample((node) => giving('trade', tradeHelper.getOffers(tradeHelper.getSerData().curLattice)[0])(node), {
  prepare: standInCity,
});
