import { Invoke } from '@/core/services';
import type { equipPromoteReformPrefab } from '@/units/equipment/equipPromoteReformPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<equipPromoteReformPrefab>('equipPromoteReformPrefab')!
    .setData(Invoke.equipData.getDataByIdAlias('e_5013')!),
);
