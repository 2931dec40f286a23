/*
 * Shows the reform panel with the piece `e_5013`, looked up by its alias and handed to `setData`.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteReformPrefab } from '@/units/gear/promote/equipPromoteReformPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteReformPrefab>('equipPromoteReformPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5013')!),
);
