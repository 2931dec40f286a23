/*
 * Previews the popup by passing the bare number 4 to setData.
 */
import { carrierPageScienceSuccPrefab } from '@/fleet/carrier/science/carrierPageScienceSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierPageScienceSuccPrefab)!.setData(4));
