/*
 * Opens the unit screen in the preview with unit `h_7`.
 */
import { Invoke } from '@/core/services';
import type { heroInfoPrefab } from '@/units/info/heroInfoPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const data = Invoke.heroData.getDataByIdAlias('h_7')!;
  // The component is looked up by its name because the class is imported as a type and does not
  // exist at run time.
  node.getComponent<heroInfoPrefab>('heroInfoPrefab')!.setData({ id: data.id, data, type: 0 });
});
