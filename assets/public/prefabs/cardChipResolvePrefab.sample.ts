import type { cardChipResolvePrefab } from '@/units/chips/cardChipResolvePrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<cardChipResolvePrefab>('cardChipResolvePrefab')!
    .setData({ chipAliasIds: ['c_6001'], chipIds: [6001] }),
);
