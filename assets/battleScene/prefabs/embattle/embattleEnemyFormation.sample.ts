/*
 * Previews the enemy formation for one group, given as a plain number and not a list.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { sample } from '../../../../tools/preview/sample';

export default sample(() => CurEmbattleMgr.setCurEmbattleParam({ battleScene: BATTLE_SCENE.MAIN, npcGroup: 122 }));
