/*
 * Previews the address form, which takes the bare item id.
 */
import { itemRealAddress } from '@/bag/itemRealAddress';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(itemRealAddress)!.setData(9001));
