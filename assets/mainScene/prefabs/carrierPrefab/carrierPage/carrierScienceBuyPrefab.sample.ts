/*
 * Previews the purchase dialog with 90 pieces of item 2019.
 */
import { carrierScienceBuyPrefab } from '@/fleet/carrier/science/carrierScienceBuyPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierScienceBuyPrefab)!.setData({ itemId: 2019, num: 90 }));
