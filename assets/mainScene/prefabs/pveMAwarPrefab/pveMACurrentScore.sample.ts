/*
 * Previews the score badge for the abyss by setting the battle type on its component.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { pveMACurrentScore } from '@/modes/pve/hub/pveMACurrentScore';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(pveMACurrentScore)!.setType(BATTLE_SCENE.PVE_ABYSS));
