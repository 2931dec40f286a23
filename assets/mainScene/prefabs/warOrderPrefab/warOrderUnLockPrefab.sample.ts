/*
 * Shows the unlock dialog after handing it `VirtualPass` through `setData`.
 */
import { warOrderUnLockPrefab } from '@/economy/battle_pass/warOrderUnLockPrefab';
import { passSample } from '../../../../tools/preview/passes';

export default passSample('VirtualPass', (node) => node.getComponent(warOrderUnLockPrefab)!.setData('VirtualPass'));
