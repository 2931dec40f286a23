/*
 * Previews the trial limit line. The scene parameter is set first, so that it is in place when the
 * unit's alias is given.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  CurEmbattleMgr.setCurEmbattleParam({ battleScene: BATTLE_SCENE.PVE_VIR, pveSceneParam: { pveSubType: 2 } });
  node.$embattleTryLimit.setHeroAliasId('try_1');
});
