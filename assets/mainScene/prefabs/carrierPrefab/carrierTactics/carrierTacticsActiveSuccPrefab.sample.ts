/*
 * Previews the popup for tactic 5 at level 1.
 */
import { carrierTacticsActiveSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsActiveSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierTacticsActiveSuccPrefab)!.setData({ id: 5, lv: 1 }));
