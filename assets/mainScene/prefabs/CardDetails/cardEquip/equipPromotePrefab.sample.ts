/*
 * Shows the whole promotion screen with the piece `e_5004`, handed to the root component through
 * `setData`.
 */
import { Invoke } from '@/core/services';
import type { equipPromotePrefab } from '@/units/gear/promote/equipPromotePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<equipPromotePrefab>('equipPromotePrefab')!.setData(Invoke.equipData.getDataByIdAlias('e_5004')!),
);
