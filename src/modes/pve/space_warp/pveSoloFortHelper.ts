import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { memoFacts } from '@/guidance/memo/matters';
import { ask } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import { unlockProgress } from '@/player/unlockProgress';
import { addFortStore, type FortProgress, type FortRunState, FortStore, KIND } from './FortStore';

declare module '@/player/userInfo' {
  interface UserInfo {
    pveFortSoloData: FortRunState;
  }
}

class SoloFortHelper extends FortStore {
  progressOf(): FortProgress {
    return this.data;
  }

  /** Tells the server that the player looks at the forts, so that a new day begins there. */
  enter = (): void => ask('game.fortSoloHandler.enter', {});

  /** How far the player has come; features unlock by it before this store has heard of a new floor. */
  getMaxFloorWave(): [floor: number, wave: number] {
    const { lastFinishFbId } = Invoke.userData.getUserInfo().pveFortSoloData ?? {};
    const last = this.rowsOf(KIND).find(({ fb_id }) => fb_id === lastFinishFbId);
    return last ? [last.floor, last.wave] : [0, 0];
  }
}

/** The forts that the player attacks with three units. */
export const pveSoloFortHelper = ofPlayer(
  new SoloFortHelper('fb_fort_floor_solo', 'wave_solo_num', 'game.fortSoloHandler', {}),
);

addFortStore(BATTLE_SCENE.PVE_SOLO_FORT, pveSoloFortHelper);
memoFacts.isSoloFortWaiting = pveSoloFortHelper.isBackSelectSkillTag;
onUserData('pveFortSoloData', pveSoloFortHelper.mergePveFortData);
unlockProgress(EventKeyEnum.progress_fortFloorSolo_level, () => ({
  fort_floor_solo: pveSoloFortHelper.getMaxFloorWave(),
}));
