import { BATTLE_SCENE } from '@/core/BattleGNS';
import { embattleParamAddDefault } from '@/formation/EmbattleParam';
import { formationHelper } from '@/formation/formationHelper';
import { savedFor } from '@/formation/loadLineUp';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import '@/units/data/heroData';
import type { HeroRecord } from '@/units/data/HeroRecord';

const SCENE = BATTLE_SCENE.PVP_COLSTAR;

/** A team of the player's as it fights in the star-map war; the first is 0. */
export const getTeam = (index: number): SavedQueue | null =>
  savedFor(embattleParamAddDefault({ battleScene: SCENE }))[index] ?? null;

export function unitsOf(index: number): HeroRecord[] {
  const keys = getTeam(index)?.heroIdAliasList ?? [];
  return keys.flatMap((key) => (key && formationHelper.getHeroDataByIdAlias(key, SCENE)) || []);
}

/** Teams without units stay where they are. */
export const hasUnits = (index: number): boolean => unitsOf(index).length > 0;
