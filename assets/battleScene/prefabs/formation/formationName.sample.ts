/*
 * Fills the rename dialog through `setData` with a scene and the attack mode for a preview.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { formationName } from '@/formation/saved/formationName';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(formationName)!.setData({ scene: BATTLE_SCENE.FORMATION_2, mode: BATTLE_MODE.ATTACK }),
);
