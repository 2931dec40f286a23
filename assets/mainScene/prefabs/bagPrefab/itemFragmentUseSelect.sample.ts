/*
 * Previews the fragment choice with item 3101, looked up in the property data.
 */
import { itemFragmentUseSelect } from '@/bag/itemFragmentUseSelect';
import { Invoke } from '@/core/services';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(itemFragmentUseSelect)!.setData(Invoke.propertyData.getDataByIdAlias(3101)),
);
