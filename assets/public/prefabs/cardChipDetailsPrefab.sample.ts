/*
 * Previews a chip as worn by a unit. The unit's data is spread into a new object, so adding
 * selectIndex leaves the stored one unchanged.
 */
import { Invoke } from '@/core/services';
import { ChipUse, type cardChipDetailsPrefab } from '@/units/chips/cardChipDetailsPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent<cardChipDetailsPrefab>('cardChipDetailsPrefab')!.setData({
    chipData: { idAlias: 'c_6002' },
    heroInfo: { ...Invoke.heroData.getDataByIdAlias('h_1')!, selectIndex: 0 },
    userType: ChipUse.worn,
  }),
);
