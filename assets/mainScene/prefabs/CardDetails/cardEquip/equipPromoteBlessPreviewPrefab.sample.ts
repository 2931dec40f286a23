/*
 * Previews the blessing dialog with the piece `e_5013`, `blessPos` 1 and `pos` 2; the `!` marks
 * assume that component and piece both exist.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteBlessPreviewPrefab } from '@/units/gear/promote/equipPromoteBlessPreviewPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteBlessPreviewPrefab>('equipPromoteBlessPreviewPrefab')!
    .setData({ equipData: Invoke.equipData.getDataByIdAlias('e_5013')!, blessPos: 1, pos: 2 }),
);
