/*
 * Loops skill1 on a ship's skeleton once init has called back.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample(({ $battleSpineShip: ship }) => {
  ship.init({ teamId: 1, techId: 1 }, () => ship.playAnimation('skill1', true));
});
