/*
 * Previews the dialog with a single item of use type 16.
 */
import { itemReal } from '@/bag/itemReal';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(itemReal)!.setData({ id: 9001, idAlias: '9001', num: 1, useType: 16 }),
);
