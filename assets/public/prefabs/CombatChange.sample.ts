/*
 * Previews a rise in combat power from 103,200 to 104,450, a gain of 1,250.
 */
import { CombatChange } from '@/ui/overlays/CombatChange';
import { sample } from '../../../tools/preview/sample';

export default sample(
  (node) => node.getComponent(CombatChange)!.setChange({ combatOld: 103_200, combatNew: 104_450 }),
  { settle: 1.2 },
);
