import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { skinShopMgr } from '@/economy/skins/skinShopMgr';
import { type EmbattleParam, embattleParamAddDefault } from '@/formation/EmbattleParam';
import { onJumpCommand } from '@/player/jumpRules';
import { handbookHelper } from '@/units/handbook/handbookHelper';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { battleModes } from './battleModes';

declare module '@/units/skin/skinSkills' {
  interface SkinRow {
    /** Whom the skin is shown against. */
    monster?: number;
  }
}

/*
 * Battles in which players try what they don't have. Features lead to them by a jump:
 *
 *     JumpManager.cmdOpen(`tryUnit,${heroId}`);
 */

function fight(trial: EmbattleParam): void {
  BattleSceneStartMgr.fight(embattleParamAddDefault(trial), true);
}

onJumpCommand('tryUnit', (heroId) =>
  fight({ battleScene: BATTLE_SCENE.HERO_TEST, heroTestInfo: { heroId: Number(heroId), view: 'build_limit' } }),
);

onJumpCommand('trySkin', (id) => {
  const skinId = Number(id);
  const npcGroup = Invoke.Config.getRowAttr('hero_skin', 'id', skinId, 'monster');
  fight({ battleScene: BATTLE_SCENE.HERO_SKIN_TEST, npcGroup, heroSkinTestInfo: { skinId } });
});

battleModes[BATTLE_SCENE.HERO_TEST] = {
  start: ({ heroTestInfo, battleScene }, failed) =>
    handbookHelper.battleTest(heroTestInfo!.heroId, battleScene, undefined, failed),
};

battleModes[BATTLE_SCENE.HERO_SKIN_TEST] = {
  start: ({ heroSkinTestInfo }, failed) => skinShopMgr.battle({ ...heroSkinTestInfo }, () => {}, failed),
};
