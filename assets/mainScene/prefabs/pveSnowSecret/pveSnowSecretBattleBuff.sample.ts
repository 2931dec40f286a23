/*
 * Previews the buff panel for floor 107 of the snow secret.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { embattleParamAddDefault } from '@/formation/EmbattleParam';
import { sample } from '../../../../tools/preview/sample';

export default sample(undefined, {
  // The floor goes in through the current embattle parameters, not through the node;
  // embattleParamAddDefault completes the rest.
  prepare: () =>
    CurEmbattleMgr.setCurEmbattleParam(
      embattleParamAddDefault({ battleScene: BATTLE_SCENE.SNOWSECRET, pveSceneParam: { pveFloor: 107 } }),
    ),
});
