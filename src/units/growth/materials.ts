import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { HeroRecord } from '../data/HeroRecord';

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
