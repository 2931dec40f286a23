/*
 * Fills the sorting screen for a preview, with a queue total of 2 against a maximum of 3.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { formationSort } from '@/formation/saved/formationSort';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node
    .getComponent(formationSort)!
    .setData({ scene: BATTLE_SCENE.MAIN, mode: BATTLE_MODE.ATTACK, queueTotal: 2, maxQueueCount: 3 }),
);
