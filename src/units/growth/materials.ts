import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';

/** The units that defend in the qualifying matches. */
export function getPVP_Qualifying(): string[] {
  const key = { mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_QUALIFYING };
  return battleDataHelper
    .getBattleData(key)
    .flatMap((queue) => queue?.heroIdAliasList?.filter((one) => one !== null) ?? []);
}

/** Neither the player nor a line-up keeps it from being used up. */
export const isExpendable = ({ lock, idAlias }: HeroRecord): boolean =>
  !lock && !battleDataHelper.isLockBattleHero(idAlias);

/** It has levels or fights for the main line: no automatic choice uses it up without asking. */
export const wouldBeMissed = (unit: HeroRecord): boolean =>
  levelOf(unit) > 1 || battleDataHelper.getMainBattleTeamByIdAlias(unit.idAlias) > 0;
