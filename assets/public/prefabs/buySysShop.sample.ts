/*
 * Previews the purchase dialog from a shop id alone.
 */
import { buySysShop } from '@/shops/buySysShop';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(buySysShop)!.setData({ id: 1 }));
