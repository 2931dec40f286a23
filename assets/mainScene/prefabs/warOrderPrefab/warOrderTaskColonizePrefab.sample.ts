/*
 * Shows the task dialog for `colstarPass`; `updateUI` is called by hand to fill it.
 */
import { warOrderTaskColonizePrefab } from '@/economy/battle_pass/warOrderTaskListPrefab';
import { passSample } from '../../../../tools/preview/passes';

export default passSample('colstarPass', (node) => node.getComponent(warOrderTaskColonizePrefab)!.updateUI());
