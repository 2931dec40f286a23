import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { noteUse } from '@/core/followCounts';
import { battleDataHelper } from '@/player/battleDataHelper';
import { friendHelpData } from '../data/friendHelpData';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';

/** The units that defend in the qualifying matches. */
export function getPVP_Qualifying(): string[] {
  const key = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_QUALIFYING };
  return battleDataHelper
    .getBattleData(key)
    .flatMap((queue) => queue?.heroIdAliasList?.filter((one) => one !== null) ?? []);
}

/** What keeps a unit from being used up: friends have it, a line-up holds it, or the player has locked it. */
export type Restriction = 'lent' | 'lineUp' | 'qualifying' | 'locked';

/** Whoever draws by it follows what the player does elsewhere. */
export function restrictionOf({ idAlias, lock }: Pick<HeroRecord, 'idAlias' | 'lock'>): Restriction | null {
  for (const part of ['heroMap', 'friendHelpData', 'commonCountData']) noteUse(part);
  if (friendHelpData.getIsLeasedByIdAlias(idAlias)) return 'lent';
  if (battleDataHelper.isLockBattleHero(idAlias)) return 'lineUp';
  if (getPVP_Qualifying().includes(idAlias)) return 'qualifying';
  return lock ? 'locked' : null;
}

/** Neither the player, a friend nor a line-up keeps it from being used up. */
export const isExpendable = ({ lock, idAlias }: HeroRecord): boolean =>
  !lock && !friendHelpData.getIsLeasedByIdAlias(idAlias) && !battleDataHelper.isLockBattleHero(idAlias);

/** It has levels, or a team needs it: no automatic choice uses it up without asking. */
export const wouldBeMissed = (unit: HeroRecord): boolean =>
  levelOf(unit) > 1 || battleDataHelper.isServing(unit.idAlias);
