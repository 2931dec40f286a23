import type { BattleEndInfo } from '@/battle/BattleSceneEndMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import type { battleEndLose } from '@/battle/ui/results/battleEndLose';
import type { battleEndWin } from '@/battle/ui/results/battleEndWin';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { openScreen } from '@/ui/screens/openScreen';
import { pveTacticHelper, tacticMapId } from './pveTacticHelper';

const SCENE = BATTLE_SCENE.PVE_TACTIC;
const RESULTS = 'battleScene/prefabs/battleEnd/battleEnd';

/** Has the server decide a floor, and shows the result at once. The report comes before the answer. */
export function skipTacticBattle(floor: number, won: () => void): void {
  const mapId = tacticMapId(floor, 1);
  BattleSceneStartMgr.setNotifyBattleByScene(SCENE, false);
  pveTacticHelper.challenge({ mapId, bSkip: 1 }, (settlement) => {
    const { bWin = false, rewardArr: rewards = [] } = settlement;
    const battleInfo = BattleStorageMgr.getSaveBattleInfo(mapId);
    BattlingDataMgr.delBattlingDataByScene(SCENE);
    BattleStorageMgr.delSaveBattleInfoByScene(SCENE);
    const uuid = battleInfo?.result.at(-1)?.uuid ?? '';
    const end: BattleEndInfo = { uuid, mapId, bWin, rewards, beforeEndLevel: 0, beforeEndExp: 0, battleInfo };
    openScreen<battleEndWin | battleEndLose>(RESULTS + (bWin ? 'Win' : 'Lose'), 'TopFullScreen', end, settlement, true);
    if (bWin) won();
  });
}
