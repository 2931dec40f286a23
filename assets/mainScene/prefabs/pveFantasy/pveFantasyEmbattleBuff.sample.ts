/*
 * Previews the buff panel of the formation view by storing a fantasy battle as the current
 * formation parameters, which are shared state.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { embattleParamAddDefault } from '@/formation/EmbattleParam';
import { sample } from '../../../../tools/preview/sample';

/**
 * Carries an id for the second buff only.
 */
const fantasyInfo = { helpUserId: 1, bossId: 36_301, bossStar: 12, buffId2: 36_012 };

export default sample(undefined, {
  prepare: () =>
    CurEmbattleMgr.setCurEmbattleParam(embattleParamAddDefault({ battleScene: BATTLE_SCENE.PVE_FANTASY, fantasyInfo })),
});
