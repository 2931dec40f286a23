/*
 * Previews the popup for a rise from level 60 to 65.
 */
import { carrierPageSuccPrefab } from '@/fleet/carrier/science/carrierPageSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierPageSuccPrefab)!.setData({ level: 60, nextLevel: 65 }));
