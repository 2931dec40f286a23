/*
 * Previews the first support icon of team 1, index 0, on a sample battle.
 */
import { sampleBattle } from '../../../../tools/preview/battle';
import { sample } from '../../../../tools/preview/sample';

export default sample(({ $battleSupportIcon }) => $battleSupportIcon.setData({ teamId: 1, index: 0 }), {
  prepare: sampleBattle,
});
