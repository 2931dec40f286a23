import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import type { EmbattleHeroInfo } from '@/formation/EmbattleHeroInfo';
import type { EmbattleModes } from '@/formation/EmbattleParam';
import { lineUpCombat } from '@/formation/lineUpCombat';
import { type LoadedLineUp, loadLineUp } from '@/formation/loadLineUp';
import { battleDataHelper, type OtherQueue } from '@/player/battleDataHelper';

export const MATCH_LINE_UP = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.GUILD_WAR_NEW };
const MAIN_LINE_UP = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN };

interface Against {
  /** Whom, and how hard; nothing to look at the own team only. */
  guildWarInfo?: EmbattleModes['guildWarInfo'];
  enemies?: readonly (OtherQueue | null)[];
}

/** The player's team for the war; whoever has none yet begins with the first one of the main line. */
export function loadWarTeam({ guildWarInfo, enemies = [] }: Against, done: (lineUp: LoadedLineUp) => void): void {
  const { scene: battleScene, mode: battleMode } = MATCH_LINE_UP;
  const load = (): void => done(loadLineUp({ battleScene, battleMode, battleDataEnemy: enemies, guildWarInfo }));
  const list = battleDataHelper.getBattleData(MAIN_LINE_UP).slice(0, 1);
  if (battleDataHelper.getBattleData(MATCH_LINE_UP).some(Boolean) || !list[0]) load();
  else battleDataHelper.setBattleData({ ...MATCH_LINE_UP, list }, load, load);
}

/** Who stands in it, in the order of its formation. */
export const unitsOf = ({ param, offered }: LoadedLineUp): (EmbattleHeroInfo | null)[] =>
  param.battleData[0].heroIdAliasList.map((alias) => (alias && offered.get(alias)) || null);

export const combatOf = (lineUp: LoadedLineUp): number => lineUpCombat(unitsOf(lineUp).filter((unit) => unit !== null));
