/*
 * Previews the dialog with tactic 1 at level 12.
 */
import { carrierTacticsResetPrefab } from '@/fleet/carrier/tactics/carrierTacticsResetPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierTacticsResetPrefab)!.setData({ id: 1, lv: 12 }));
