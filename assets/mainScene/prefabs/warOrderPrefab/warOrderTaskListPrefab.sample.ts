/*
 * Shows the task dialog for `summonPass`, filled by an explicit `updateUI` call.
 */
import { warOrderTaskListPrefab } from '@/economy/battle_pass/warOrderTaskListPrefab';
import { passSample } from '../../../../tools/preview/passes';

export default passSample('summonPass', (node) => node.getComponent(warOrderTaskListPrefab)!.updateUI());
