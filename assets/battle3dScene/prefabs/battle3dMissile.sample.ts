/*
 * Previews a missile with row 1 of the missile table and its skill0 animation.
 */
import { Invoke } from '@/core/services';
import { sample } from '../../../tools/preview/sample';

export default sample(({ $battle3dMissile }) => {
  $battle3dMissile.setData({ missileCfg: Invoke.Config.getRowInfo('missile', 'id', 1)!, skillName: 'skill0' });
});
