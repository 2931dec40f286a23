/*
 * Shows the forge panel with the piece `e_5011`, finding the component by its string name because
 * the type import is gone at run time.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteForgePrefab } from '@/units/gear/promote/equipPromoteForgePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteForgePrefab>('equipPromoteForgePrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5011')!),
);
