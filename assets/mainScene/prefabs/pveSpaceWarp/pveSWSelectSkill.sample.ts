/*
 * Previews the skill choice after setting its battle scene to PVE_SOLO_FORT; the component must
 * sit on the root node itself.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { pveSWSelectSkill } from '@/modes/pve/space_warp/pveFASelectSkill';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(pveSWSelectSkill)!.setBattleScene(BATTLE_SCENE.PVE_SOLO_FORT));
