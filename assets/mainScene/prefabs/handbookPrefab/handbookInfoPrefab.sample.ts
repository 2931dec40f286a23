/*
 * Fills the previewed screen through setData, finding the component by name because its class is
 * imported only as a type.
 */
import { Invoke } from '@/core/services';
import type { handbookInfoPrefab } from '@/units/handbook/handbookInfoPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent<handbookInfoPrefab>('handbookInfoPrefab')!
    .setData({ config: Invoke.Config.getRowInfo('heroIndex', 'id', 23401)! }),
);
