/*
 * Gives the sync dialog a scene, the attack mode and index 0 for a preview.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { formationSync } from '@/formation/saved/formationSync';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(formationSync)!.setData({ scene: BATTLE_SCENE.FORMATION_2, mode: BATTLE_MODE.ATTACK, index: 0 }),
);
