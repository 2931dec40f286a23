/*
 * Shows the panel for using an item with the property of id alias 2001.
 */
import { itemUse } from '@/bag/itemUse';
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemUse)!.setData(Invoke.propertyData.getDataByIdAlias(2001)));
