/*
 * Previews a received card with one reward and a score level.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.$annihilationCard1.setData({
    userReardArr: [{ id: 3, num: 200 }],
    bReceive: true,
    scoreLevel: 4,
    battleIncId: '',
  }),
);
