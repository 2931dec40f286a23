import { BATTLE_MODE } from '@/core/BattleGNS';
import { battleDataHelper } from '@/player/battleDataHelper';
import { CurEmbattleMgr } from './CurEmbattleMgr';
import type { EmbattleParam } from './EmbattleParam';

/** Who was matched: a player, or monsters that stand in for one. */
interface Opponent extends Pick<EmbattleParam, 'npcGroup'> {
  userId?: number;
}

/** Opens the line-up against an opponent, whose saved teams of that `mode` it shows. */
export function embattleAgainst(
  { userId, npcGroup }: Opponent,
  param: EmbattleParam,
  mode = BATTLE_MODE.DEFENSE,
): void {
  if (!userId || npcGroup) {
    CurEmbattleMgr.goEmbattle({ ...param, npcGroup });
    return;
  }
  battleDataHelper.getOtherBattleData({ userId, mode, scene: param.battleScene }, ({ result }) => {
    CurEmbattleMgr.goEmbattle({ ...param, battleDataEnemy: result?.list ?? [] });
  });
}
