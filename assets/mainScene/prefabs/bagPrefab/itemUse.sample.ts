import { Invoke } from '@/core/services';
import { itemUse } from '@/player/bag/itemUse';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemUse)!.setData(Invoke.propertyData.getDataByIdAlias(2001)));
