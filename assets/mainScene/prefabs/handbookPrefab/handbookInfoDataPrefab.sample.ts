/*
 * Fills the previewed panel by calling setData with the heroIndex row whose id is 23401, which
 * must exist.
 */
import { Invoke } from '@/core/services';
import type { handbookInfoDataPrefab } from '@/units/handbook/handbookInfoDataPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<handbookInfoDataPrefab>('handbookInfoDataPrefab')!
    .setData({ config: Invoke.Config.getRowInfo('heroIndex', 'id', 23401)! }),
);
