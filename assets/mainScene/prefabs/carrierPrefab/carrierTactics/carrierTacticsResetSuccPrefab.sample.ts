/*
 * Previews the popup with two returned items and level 12, leaving the third icon without an
 * entry.
 */
import { carrierTacticsResetSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsResetSuccPrefab';
import { sample } from '../../../../../tools/preview/sample';

const itemInfo = [
  { id: 2032, num: 1320 },
  { id: 2033, num: 396 },
];

export default sample((node) => node.getComponent(carrierTacticsResetSuccPrefab)!.setData({ itemInfo, lv: 12 }));
