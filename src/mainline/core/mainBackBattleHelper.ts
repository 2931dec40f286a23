import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import type { battleEndWin } from '@/battle/ui/results/battleEndWin';
import { Invoke } from '@/core/services';
import { hideWait, showWait } from '@/core/waits';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { lineUpModes } from '@/formation/lineUpModes';
import { type FinishEventInfo, mainLineHelper } from '@/mainline/core/mainLineHelper';
import { openScreen } from '@/ui/screens/openScreen';

const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';
const SECONDS = 5;

function winReplay({ battleScene: scene, mainSceneParam }: EmbattleParam): void {
  if (!mainSceneParam) return;
  const { threadId, id, branch } = mainSceneParam;
  const { level: beforeEndLevel = 0, levelExp: beforeEndExp = 0 } = Invoke.userData.getUserInfo();
  const mapId = [scene, threadId, id, true].join('_');
  BattlingDataMgr.delBattlingDataByScene(scene);
  const wait = showWait('mainBackBattleSkip', SECONDS);
  const showWin = (info: FinishEventInfo) => {
    hideWait(wait);
    BattleSceneEndMgr.callbackEndBattle(scene);
    const rewards = info.rewards ?? [];
    const result = { uuid: '', mapId, bWin: true, rewards, beforeEndLevel, beforeEndExp, battleInfo: null };
    openScreen<battleEndWin>(WIN, 'TopFullScreen', result, info, true);
  };
  const data = { id, mapId, back: true, branch };
  mainLineHelper.finishEvent(data, showWin, undefined, () => hideWait(wait));
}

lineUpModes.winReplay = winReplay;
lineUpModes.onFight = () => mainLineHelper.setProgress(false);
