import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleModes } from '@/formation/EmbattleParam';
import { battleDataHelper, type OtherQueue } from '@/player/battleDataHelper';

export const MATCH_LINE_UP = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.GUILD_WAR_NEW };
const MAIN_LINE_UP = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN };

interface Against {
  /** Whom, and how hard; nothing to look at the own team only. */
  guildWarInfo?: EmbattleModes['guildWarInfo'];
  enemies?: readonly (OtherQueue | null)[];
}

/** Loads the player's team for the war; whoever has none yet begins with the first one of the main line. */
export function loadLineUp({ guildWarInfo, enemies = [] }: Against, done: () => void): void {
  const load = (): void =>
    CurEmbattleMgr.initEmbattleInfo(
      {
        battleScene: MATCH_LINE_UP.scene,
        battleMode: MATCH_LINE_UP.mode,
        battleDataEnemy: enemies,
        guildWarInfo,
      },
      done,
    );
  const list = battleDataHelper.getBattleData(MAIN_LINE_UP).slice(0, 1);
  if (battleDataHelper.getBattleData(MATCH_LINE_UP).some(Boolean) || !list[0]) load();
  else battleDataHelper.setBattleData({ ...MATCH_LINE_UP, list }, load, load);
}
