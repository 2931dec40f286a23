/*
 * Previews the blessing screen with equipment `e_5013`; the record must exist, since `!` only
 * satisfies the type checker.
 */
import { Invoke } from '@/core/services';
import type { equipPromoteBlessPrefab } from '@/units/gear/promote/equipPromoteBlessPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteBlessPrefab>('equipPromoteBlessPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5013')!),
);
