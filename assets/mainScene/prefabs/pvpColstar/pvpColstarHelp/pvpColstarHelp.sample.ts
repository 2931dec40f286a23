import { Invoke } from '@/core/services';
import { sample } from '../../../../../tools/preview/sample';

/** It was read before: no rewards lie over it. */
export default sample(undefined, {
  prepare: () => Object.assign(Invoke.userData.getUserInfo().userColstarData!, { bStrategyReward: 1 }),
});
