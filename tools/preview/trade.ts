import { Invoke } from '@/core/services';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { standIn } from './units';

const CITY = 7;

/**
 * For previews of what a city sells, as nothing can be bought elsewhere. The sample player is there, until a die takes him
 * on. What the server keeps is shown in any case, so that screens which were left open can be compared with it.
 */
export function standInCity(): void {
  standIn.changeUser?.({ tradeData: { curLattice: CITY } });
  const { tradeData } = Invoke.userData.getUserInfo();
  tradeHelper.setChangeData(tradeHelper.getSerData(), { ...tradeData, curLattice: CITY });
}
