import { Invoke } from '@/core/services';
import { standingAt } from '@/economy/trade/moveSteps';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving(standingAt(7)), {
  prepare: () => tradeHelper.setChangeData(tradeHelper.getSerData(), Invoke.userData.getUserInfo().tradeData),
});
