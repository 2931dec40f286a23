/*
 * Previews the robot choice with two filled slots, two empty ones and a callback that does
 * nothing.
 */
import { reinforceBaseSelect } from '@/fleet/reinforce/base/reinforceBaseSelect';
import { sample } from '../../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent(reinforceBaseSelect)!
    .setData({ selectReinforceId: 7101, reinforceIds: [7101, 7103, null, null], cbSelect() {} }),
);
