import { BATTLE_MODE, BATTLE_SCENE } from '@/battle/BattleGNS';
import { battleModes } from '@/battle/battleModes';
import type { OtherLineUp } from '@/formation/battleDataHelper';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { tellMissing } from '@/ui/screens/openScreen';

/** Leads to a battle without stakes against another player's line-up. */
export function goFriendlyBattle(friendId: number, battleDataEnemy: OtherLineUp['list'] = []): void {
  // Nobody shall place a team for a fight that can't begin.
  if (!battleModes[BATTLE_SCENE.FRIEND_BATTLE]?.start) {
    tellMissing();
    return;
  }
  CurEmbattleMgr.goEmbattle({
    battleScene: BATTLE_SCENE.FRIEND_BATTLE,
    battleMode: BATTLE_MODE.ATTACK,
    friendPKInfo: { friendId },
    battleDataEnemy,
  });
}
