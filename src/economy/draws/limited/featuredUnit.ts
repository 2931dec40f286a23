import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { openScreen } from '@/ui/screens/openScreen';

const ATLAS_PAGE = 'mainScene/prefabs/handbookPrefab/handbookInfoPrefab';

/** All that is known about the unit of a pool. */
export function openAtlas(id: number | null): void {
  const config = id && Invoke.Config.getRowInfo('heroIndex', 'id', id);
  if (config) openScreen(ATLAS_PAGE, 'TopFullScreen', { config });
}

/** Lets the player fight with it once. */
export function tryUnit(heroId: number): void {
  const battle = { battleScene: BATTLE_SCENE.HERO_TEST, battleMode: BATTLE_MODE.ATTACK };
  CurEmbattleMgr.initEmbattleInfo({ ...battle, heroTestInfo: { heroId, view: 'build_limit' } }, () =>
    BattleSceneStartMgr.goBattle(true),
  );
}
