/*
 * Previews the skill choice for the solo fort by setting the battle scene on its component.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { pveFASelectSkill } from '@/modes/pve/space_warp/pveFASelectSkill';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(pveFASelectSkill)!.setBattleScene(BATTLE_SCENE.PVE_SOLO_FORT));
