import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { ofPlayer, onUserData } from '@/net/loginData';
import { memoFacts } from '@/player/memo/matters';
import { addFortStore, type FortProgress, type FortRunState, FortStore } from './FortStore';

declare module '@/player/userInfo' {
  interface UserInfo {
    pveFortSoloData: FortRunState;
  }
}

class SoloFortHelper extends FortStore {
  protected progressOf(): FortProgress {
    return this.data;
  }
}

/** The forts that the player attacks with three units. */
export const pveSoloFortHelper = ofPlayer(new SoloFortHelper('fb_fort_floor_solo', 'wave_solo_num'));

addFortStore(BATTLE_SCENE.PVE_SOLO_FORT, pveSoloFortHelper);
memoFacts.isSoloFortWaiting = pveSoloFortHelper.isBackSelectSkillTag;
onUserData('pveFortSoloData', pveSoloFortHelper.mergePveFortData);
