/*
 * Shows the unit cell in the preview with the data of `h_1`.
 */
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const data = Invoke.heroData.getDataByIdAlias('h_1')!;
  node.$heroItem.setData({ id: data.id, type: 0, data });
});
