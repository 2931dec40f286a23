/*
 * Previews the dialog with science 4 and index 3, passed in one object.
 */
import { carrierPageScienceUnLockPrefab } from '@/fleet/carrier/science/carrierPageScienceUnLockPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(carrierPageScienceUnLockPrefab)!.setData({ scienceId: 4, index: 3 }));
