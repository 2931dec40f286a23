/*
 * Shows the choice panel with the property of id alias 2101.
 */
import { itemUseSelect } from '@/bag/itemUseSelect';
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemUseSelect)!.setData(Invoke.propertyData.getDataByIdAlias(2101)));
