import { showOverBattles } from '@/battle/ui/hud/modeWidgets';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { lineUpModes } from '@/formation/lineUpModes';
import { memoFacts } from '@/guidance/memo/matters';
import { ofPlayer, onUserData } from '@/net/loginData';
import { addFortStore, type FortProgress, type FortRunState, FortStore, KIND } from './FortStore';

declare module '@/player/userInfo' {
  interface UserInfo {
    pveFortData: PveFortData;
  }
}

interface PveFortData extends FortRunState {
  /** By kind of fort. */
  progressMap?: Record<number, FortProgress>;
  /** The form that can be attacked now: 0 this one, 1 that for three units. */
  openModel?: 0 | 1;
  /** The places of the season are being settled, and no fort can be attacked. */
  isSettlement?: boolean;
}

class FortHelper extends FortStore<PveFortData> {
  progressOf(type: number): FortProgress {
    return this.data.progressMap?.[type] ?? {};
  }

  isSettlementStage = (): boolean => Boolean(this.data.isSettlement);
}

/** The forts that the player attacks with a whole line-up. */
export const pveFortHelper = ofPlayer(
  new FortHelper('fb_fort_floor', 'wave_num', 'game.fortHandler', { pveType: KIND }),
);

addFortStore(BATTLE_SCENE.PVE_FORT, pveFortHelper);
lineUpModes.isFortSettling = pveFortHelper.isSettlementStage;
memoFacts.isFortWaiting = pveFortHelper.isBackSelectSkillTag;
showOverBattles([BATTLE_SCENE.PVE_FORT, BATTLE_SCENE.PVE_SOLO_FORT], {
  path: 'mainScene/prefabs/pveFortressAssault/pveFABattleWave',
});
onUserData('pveFortData', pveFortHelper.mergePveFortData);
