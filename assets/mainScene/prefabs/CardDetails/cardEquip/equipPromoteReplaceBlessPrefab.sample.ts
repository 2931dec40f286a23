/*
 * Shows the replace dialog for `blessPos` 1 of the piece `e_5013`; unlike the other samples,
 * `setData` here takes two further arguments.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteReplaceBlessPrefab } from '@/units/gear/promote/equipPromoteReplaceBlessPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteReplaceBlessPrefab>('equipPromoteReplaceBlessPrefab')!
    .setData({ equipData: Invoke.equipData.getDataByIdAlias('e_5013')!, blessPos: 1 }, 8023, 0),
);
