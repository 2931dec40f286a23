/*
 * Opens the city dialog at the player's current square.
 */
import { standingAt } from '@/economy/trade/moveSteps';
import { tradeHelper } from '@/economy/trade/tradeHelper';
import { giving, sample } from '../../../../../tools/preview/sample';
import { standInCity } from '../../../../../tools/preview/trade';

/**
 * The square is read inside the callback, not on loading.
 */
export default sample((node) => giving(standingAt(tradeHelper.getSerData().curLattice))(node), {
  prepare: standInCity,
});
