/*
 * Shows the strengthening panel with the piece `e_5004`; the lookup by name works only if the
 * prefab's root carries that component.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteStrongPrefab } from '@/units/gear/promote/equipPromoteStrongPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteStrongPrefab>('equipPromoteStrongPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5004')!),
);
