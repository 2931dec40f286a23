/*
 * Previews a win with one real reward and three fake ones.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.$annihilationWin.setData({
    score: 2,
    round: 5,
    rewards: [{ id: 3, num: 200 }],
    fakeRewards: [2, 1102, 1001].map((id) => ({ id, num: 10 })),
    pass_score: 30,
  }),
);
