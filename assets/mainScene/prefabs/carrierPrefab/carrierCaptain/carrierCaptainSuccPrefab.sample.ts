/*
 * Previews the promotion result for the step before the user's current one.
 */
import { Invoke } from '@/core/services';
import { carrierCaptainSuccPrefab } from '@/fleet/carrier/captain/carrierCaptainSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  // A missing userStep counts as 2, which gives "1" below instead of "NaN".
  const { userStep = 2 } = Invoke.userData.getUserInfo();
  node.getComponent(carrierCaptainSuccPrefab)!.setData(String(userStep - 1));
});
