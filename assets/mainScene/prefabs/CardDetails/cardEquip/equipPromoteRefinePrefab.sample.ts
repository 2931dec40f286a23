/*
 * Shows the refine view with the piece `e_5012`, passed straight to `setData` on the component
 * found by name.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteRefinePrefab } from '@/units/gear/promote/equipPromoteRefinePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteRefinePrefab>('equipPromoteRefinePrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5012')!),
);
