/*
 * Shows the handbook panel with the piece `e_5004`, which must exist in the equipment data because
 * `!` skips the null check.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteHandBookPrefab } from '@/units/gear/promote/equipPromoteHandBookPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteHandBookPrefab>('equipPromoteHandBookPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5004')!),
);
