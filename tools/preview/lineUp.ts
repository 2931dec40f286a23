import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { type Sample, sample } from './sample';

/** Opens the line-up that samples of its panels change. */
export function editLineUp(): void {
  CurEmbattleMgr.setCurEmbattleQueueId(1);
  CurEmbattleMgr.initEmbattleInfo({ battleScene: BATTLE_SCENE.PVP_TOP, queueTotal: 3 }, () => {});
}

export const lineUpSample = (give?: Sample['give']): Sample => sample(give, { prepare: editLineUp });
