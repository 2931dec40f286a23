/*
 * Fills the sales dialog with the property of id alias 1001 and a callback that does nothing.
 */
import { itemSalesCount } from '@/bag/itemSalesCount';
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(itemSalesCount)!.setData(Invoke.propertyData.getDataByIdAlias(1001)!, () => {}),
);
