import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { embattleParamAddDefault } from '@/formation/EmbattleParam';
import { savedFor } from '@/formation/loadLineUp';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';

/** A team of the player's as it fights in the star-map war; the first is 0. */
export const getTeam = (index: number): SavedQueue | null =>
  savedFor(embattleParamAddDefault({ battleScene: BATTLE_SCENE.PVP_COLSTAR }))[index] ?? null;

export function unitsOf(index: number): HeroRecord[] {
  const keys = getTeam(index)?.heroIdAliasList ?? [];
  return keys.flatMap((key) => (key && Invoke.heroData.getDataByIdAlias(key)) || []);
}

/** Teams without units stay where they are. */
export const hasUnits = (index: number): boolean => unitsOf(index).length > 0;
