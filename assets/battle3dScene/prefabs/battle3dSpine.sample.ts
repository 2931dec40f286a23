/*
 * Previews a battle effect: setData names the skeleton first, then skill0 loops on it.
 */
import { EFFECT_PATH } from '@/battle/views/SpineView';
import { sample } from '../../../tools/preview/sample';

export default sample(({ $battle3dSpine: effect }) => {
  effect.setData({ spinePath: `${EFFECT_PATH}impact_1` });
  effect.playAnimation('skill0', true);
});
