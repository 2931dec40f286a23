import { Invoke } from '@/core/services';
import '@/economy/trade/tradeDeals';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { giving, sample } from '../../../../tools/preview/sample';

const CITY = 7;

export default sample((node) => giving('trade', tradeHelper.getOffers(CITY)[0])!(node), {
  prepare: () =>
    tradeHelper.setChangeData(
      { ...tradeHelper.getSerData() },
      { ...Invoke.userData.getUserInfo().tradeData, curLattice: CITY },
    ),
});
