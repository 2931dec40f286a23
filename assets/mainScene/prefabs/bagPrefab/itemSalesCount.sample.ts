import { Invoke } from '@/core/services';
import { itemSalesCount } from '@/player/bag/itemSalesCount';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(itemSalesCount)!.setData(Invoke.propertyData.getDataByIdAlias(1001)!, () => {}),
);
