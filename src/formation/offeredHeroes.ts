/*
 * Gathers the units that a line-up can choose from. A stage that prescribes its units, or a mode
 * that brings its own, replaces the player's units altogether; otherwise lent, owned, trial and
 * friends' units are joined into one list. Each source is turned into the same kind of record,
 * told apart by `idAlias`.
 */
import '@/units/data/heroData';
import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { battleIdOf, friendHelpHeroData } from '@/units/data/friendHelpHeroData';
import { rentHeroData } from '@/units/data/rentHeroData';
import { type EmbattleHeroInfo, heroInfo, ownedHeroInfo } from './EmbattleHeroInfo';
import type { EmbattleParam } from './EmbattleParam';
import { lineUpModes } from './lineUpModes';
import { isPrescribing, prescribed } from './prescribedUnits';

/** Who can be placed in a line-up: the player's units with those that are lent, or those that the stage brings along. */
export function offeredHeroes(param: EmbattleParam): EmbattleHeroInfo[] {
  const { battleScene: scene, pveSceneParam } = param;
  if (isPrescribing(scene)) return stageHeroes(param);
  const brought = lineUpModes.broughtUnits[scene]?.(param);
  if (brought) return brought;
  const owned = ownedHeroes();
  const hpRate = lineUpModes.hpRates[scene];
  if (hpRate) for (const unit of owned) unit.hpRate = hpRate(unit.idAlias);
  const lent = lineUpModes.lentUnits[scene]?.(param) ?? [];
  // `offeredFor` puts this list into a map by alias, where a later unit replaces an earlier one of
  // the same alias, so the order matters.
  return [...lent, ...owned, ...tryHeroes(scene, pveSceneParam?.pveSubType), ...friendsHeroes(scene)];
}

function stageHeroes(param: EmbattleParam): EmbattleHeroInfo[] {
  // The set keeps a unit named in both columns from being offered twice. Without a stage both are
  // null, and nobody is offered.
  const ids = new Set([...(prescribed(param, 'must_id') ?? []), ...(prescribed(param, 'unlock_id') ?? [])]);
  const level = Invoke.userData.getLevel();
  // The alias is the id as text, just as `placePrescribed` writes it into the queue; the two have
  // to match.
  return [...ids].map((id) => heroInfo({ id, idAlias: String(id), level, star: Invoke.Card.GetStarById(id) }));
}

export const ownedHeroes = (): EmbattleHeroInfo[] => Invoke.heroData.getDatas(true).map(ownedHeroInfo);

/** Those that may still fight in the scene. */
export function tryHeroes(scene: BATTLE_SCENE, subType?: number): EmbattleHeroInfo[] {
  if (!rentHeroData.isEnableBattleScene(scene)) return [];
  // The skin and the trial mark come after the spread, so that they override what the unit's own
  // record says.
  return rentHeroData
    .getRentHeros()
    .filter((unit) => !rentHeroData.isOver(unit) && !rentHeroData.isLimitBattleCount(unit.idAlias, scene, subType))
    .map((unit) => ({ ...ownedHeroInfo(unit), skin: 0, c_isTry: true }));
}

function friendsHeroes(scene: BATTLE_SCENE): EmbattleHeroInfo[] {
  if (!friendHelpHeroData.isEnableBattleScene(scene)) return [];
  return friendHelpHeroData.getFriendHelpHeros().map((unit) => {
    const { heroId: id, star, level, syncLevel, combat } = unit;
    return heroInfo({ id, idAlias: battleIdOf(unit), star, level, syncLevel, combat, isFriendHelp: true });
  });
}
