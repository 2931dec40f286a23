import { Invoke } from '@/core/services';
import '@/hero/heroData';
import { type EmbattleHeroInfo, heroInfo, ownedHeroInfo } from './EmbattleHeroInfo';
import type { EmbattleParam } from './EmbattleParam';
import { isPrescribing, prescribed } from './prescribedUnits';

/** Who can be placed in a line-up: the player's units, or those that the stage brings along. */
export function offeredHeroes(param: EmbattleParam): EmbattleHeroInfo[] {
  if (isPrescribing(param.battleScene)) return stageHeroes(param);
  return Invoke.heroData.getDatas(true).map(ownedHeroInfo);
}

function stageHeroes(param: EmbattleParam): EmbattleHeroInfo[] {
  const ids = new Set([...(prescribed(param, 'must_id') ?? []), ...(prescribed(param, 'unlock_id') ?? [])]);
  const level = Invoke.userData.getLevel();
  return [...ids].map((id) => heroInfo({ id, idAlias: String(id), level, star: Invoke.Card.GetStarById(id) }));
}
