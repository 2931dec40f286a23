/*
 * Opens the chooser for slot 2 of `h_1`, which must already exist in the hero data.
 */
import { Invoke } from '@/core/services';
import type { varkonEquipPrefab } from '@/units/gear/worn/varkonEquipPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<varkonEquipPrefab>('varkonEquipPrefab')!
    .setData({ heroInfo: Invoke.heroData.getDataByIdAlias('h_1')!, equipPos: 2 }),
);
