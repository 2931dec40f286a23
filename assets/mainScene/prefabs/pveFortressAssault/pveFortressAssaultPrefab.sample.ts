/*
 * Previews the floor screen for the solo fort in `TopFullScreen` mode.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving(BATTLE_SCENE.PVE_SOLO_FORT), { mode: 'TopFullScreen' });
