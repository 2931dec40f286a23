/*
 * Previews a ship's skill; the animation starts from init's callback, not right after the call.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample(({ $battle3dShipSkill: view }) => {
  view.init({ teamId: 1, techId: 1 }, () => view.playSpineAnimation('ship_beam', 'skill1', true));
});
