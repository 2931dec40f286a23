/*
 * Leads to the line-up screen for a friend battle and tells the battle code how to start one.
 * Loading the module registers the mode. The two halves meet in `friendPKInfo`: it is set on the
 * way to the line-up, and `start` relies on it to send the challenge.
 */
import { battleModes } from '@/battle/battleModes';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { OtherLineUp } from '@/player/battleDataHelper';
import { friendNet } from './friendNet';

/** Leads to a battle without stakes against another player's line-up. */
export function goFriendlyBattle(friendId: number, battleDataEnemy: OtherLineUp['list'] = []): void {
  CurEmbattleMgr.goEmbattle({
    battleScene: BATTLE_SCENE.FRIEND_BATTLE,
    battleMode: BATTLE_MODE.ATTACK,
    friendPKInfo: { friendId },
    battleDataEnemy,
  });
}

battleModes[BATTLE_SCENE.FRIEND_BATTLE] = {
  start: ({ friendPKInfo }, failed) => friendNet.friendChallenge(friendPKInfo!.friendId, failed),
};
