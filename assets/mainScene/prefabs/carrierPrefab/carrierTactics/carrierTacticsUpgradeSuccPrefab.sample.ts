/*
 * Previews the popup for tactic 1 with level 12.
 */
import { carrierTacticsUpgradeSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsUpgradeSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierTacticsUpgradeSuccPrefab)!.setData({ id: 1, lv: 12 }));
