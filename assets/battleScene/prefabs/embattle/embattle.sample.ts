/*
 * Previews the line-up screen with three queues and three enemy groups, set through
 * `CurEmbattleMgr` and not on the node.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { sample } from '../../../../tools/preview/sample';

export default sample(() => {
  CurEmbattleMgr.setCurEmbattleParam({ battleScene: BATTLE_SCENE.PVP_TOP, queueTotal: 3, npcGroup: [120, 121, 122] });
});
