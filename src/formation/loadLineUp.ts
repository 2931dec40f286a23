import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { battleDataHelper, type LineUpKey, type SavedQueues } from '@/player/battleDataHelper';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';
import { drillLineUp } from './drillLineUps';
import type { EmbattleHeroInfo } from './EmbattleHeroInfo';
import { type CurEmbattleParam, type EmbattleParam, embattleParamAddDefault } from './EmbattleParam';
import { formationPosHelper } from './formationPosHelper';
import { offeredHeroes } from './offeredHeroes';
import { isPrescribing, prescribed } from './prescribedUnits';
import { withoutTaken } from './withoutTaken';

const S = BATTLE_SCENE;
const MAIN: LineUpKey = { mode: BATTLE_MODE.ATTACK, scene: S.MAIN };
const PLACES = 5;

/** These begin with the line-up of the main line as long as they have none of their own. */
const USE_MAIN: readonly BATTLE_SCENE[] = [
  S.WIZARDTRIAL_BATTLE,
  S.PVP_ING,
  S.PVP_QUALIFYING,
  S.PVE_FORTRESS,
  S.PVE_RIFT,
  S.PVE_ANNI,
  S.PVP_TOP,
  S.PVE_MINE,
  S.PVE_THUNDERSPACE,
  S.TREASUREHALL_REAL,
  S.TREASUREHALL_UNREAL,
  S.BOSSCAMPAIGN,
  S.PVE_ABYSS,
  S.PVE_FANTASY,
];

/** Where nothing is saved for it either, it begins with the usual one of that scene. */
function firstUsualLineUp(param: EmbattleParam): LineUpKey | null {
  const usual = usualLineUp(param);
  if (!usual || battleDataHelper.getBattleData(usual).some((queue) => queue?.heroIdAliasList.some(Boolean)))
    return usual;
  return firstUsualLineUp({ battleScene: usual.scene });
}

function usualLineUp({ battleScene, pveSceneParam }: EmbattleParam): LineUpKey | null {
  if (USE_MAIN.includes(battleScene)) return MAIN;
  if (battleScene === S.PVE_VIR) return pveSceneParam?.pveSubType === 1 ? MAIN : null;
  if (battleScene === S.PVP_ELITE) return { mode: BATTLE_MODE.DEFENSE, scene: S.PVP_ING };
  if (battleScene === S.PVP_DUEL) return { mode: BATTLE_MODE.ATTACK, scene: S.PVP_TOP };
  return null;
}

/** Everybody who can stand in a line-up, by their aliases. */
export type Offered = ReadonlyMap<string, EmbattleHeroInfo>;

export interface LoadedLineUp {
  param: CurEmbattleParam;
  offered: Offered;
}

export const offeredFor = (param: EmbattleParam): Offered =>
  new Map(offeredHeroes(param).map((unit) => [unit.idAlias, unit]));

/**
 * A line-up with what is saved for it, or with what it begins with. Only units that are offered get in. Whoever fights
 * with a team, or looks at it, without the line-up screen loads it here: what the player edits there stays as it is.
 */
export function loadLineUp(given: EmbattleParam): LoadedLineUp {
  const param = embattleParamAddDefault(given);
  const offered = offeredFor(param);
  if (isPrescribing(param.battleScene)) placePrescribed(param);
  else {
    if (!loadSaved(param, offered)) {
      const usual = firstUsualLineUp(param);
      if (usual) copySavedLineUp(param, usual);
    }
    dropGoneAndRepeated(param, offered);
  }
  return { param, offered };
}

/** The stage's own units take the places that it allows, in the order in which it names them. */
function placePrescribed(param: CurEmbattleParam): void {
  const ids = [...(prescribed(param, 'must_id') ?? [])];
  const [queue] = param.battleData;
  const slots = formationPosHelper.getFormationPosList(queue.formationId).slice(0, PLACES);
  queue.heroIdAliasList = slots.map((slot) => {
    const id = isEnablePos(param, slot) ? ids.shift() : undefined;
    return id === undefined ? null : String(id);
  });
}

export const isEnablePos = ({ pos_limit }: EmbattleParam, slot: number): boolean =>
  !pos_limit?.length || pos_limit.includes(slot);

/** Where a line-up is kept. The boss of a hunt is fought by those who hunt. */
export const lineUpKey = ({ battleMode: mode, battleScene: scene }: CurEmbattleParam): LineUpKey => ({
  mode,
  scene: scene === S.PVE_TASK_HUNT ? S.PVE_HUNT : scene,
});

/** What is saved for a line-up. */
export function savedFor(param: CurEmbattleParam): SavedQueues {
  const { battleScene, pveSceneParam } = param;
  const drill = battleScene === S.PVE_VIR && pveSceneParam?.pveSubType && drillLineUp(pveSceneParam.pveSubType);
  const saved = drill || battleDataHelper.getBattleData(lineUpKey(param));
  return battleScene === S.PVP_COLSTAR ? withMainTeam(saved) : saved;
}

/**
 * As long as the first team has nobody of its own, the main line's fights, without what the others have: of each kind, too,
 * only one unit fights.
 */
function withMainTeam([first = null, ...others]: SavedQueues): SavedQueues {
  if (first?.heroIdAliasList.some(Boolean)) return [first, ...others];
  const [main] = battleDataHelper.getBattleData(MAIN);
  if (!main) return [null, ...others];
  const taken = others.filter((queue) => queue !== null);
  const kindOf = (alias: string | null) => alias && Invoke.heroData.getDataByIdAlias(alias, true)?.id;
  const kinds = new Set(taken.flatMap(({ heroIdAliasList }) => heroIdAliasList.map(kindOf)));
  const heroIdAliasList = main.heroIdAliasList.map((alias) => (kinds.has(kindOf(alias)) ? null : alias));
  return [withoutTaken({ ...main, heroIdAliasList }, taken), ...others];
}

/** Says whether anybody was saved, even if the unit is gone since. */
function loadSaved(param: CurEmbattleParam, offered: Offered): boolean {
  const { queueTotal, battleData, battleScene, pveSceneParam } = param;
  const saved = savedFor(param).slice(0, queueTotal);
  const isTired = friendHelpHeroData.isLimitBattleCount(battleScene, pveSceneParam?.pveSubType);
  const canFight = (unit: EmbattleHeroInfo | undefined): boolean => Boolean(unit && !(unit.isFriendHelp && isTired));
  let isAnybody = false;
  saved.forEach((queue, i) => {
    if (!queue?.heroIdAliasList) return;
    isAnybody ||= queue.heroIdAliasList.some(Boolean);
    const heroIdAliasList = queue.heroIdAliasList.map((alias) =>
      alias && canFight(offered.get(alias)) ? alias : null,
    );
    battleData[i] = { ...battleData[i], ...queue, heroIdAliasList };
  });
  return isAnybody;
}

/** Takes units from another line-up, and its tech and robots where there are none; the formations stay. */
export function copySavedLineUp({ battleData }: CurEmbattleParam, from: LineUpKey): void {
  const saved = battleDataHelper.getBattleData(from);
  battleData.forEach((queue, i) => {
    const { heroIdAliasList, techId, reinforceIdList } = saved[i] ?? {};
    if (!heroIdAliasList) return;
    const owned = Invoke.heroData.getMap(true);
    queue.heroIdAliasList = heroIdAliasList.map((alias) => (alias && owned[alias] ? alias : null));
    queue.techId ||= techId ?? null;
    if (reinforceIdList && !queue.reinforceIdList.some(Boolean)) queue.reinforceIdList = reinforceIdList;
  });
}

/** A kind of unit fights once, in the first place that has it; so does what else serves one queue. */
function dropGoneAndRepeated({ battleData }: CurEmbattleParam, offered: Offered): void {
  const met = new Set<number>();
  for (const [i, queue] of battleData.entries()) {
    Object.assign(queue, withoutTaken(queue, battleData.slice(0, i)));
    queue.heroIdAliasList = queue.heroIdAliasList.map((alias) => {
      const unit = alias && offered.get(alias);
      if (!unit || met.has(unit.id)) return null;
      met.add(unit.id);
      return alias;
    });
    queue.reinforceIdList = queue.reinforceIdList.map((id) =>
      id && Invoke.bagData.isExistReinforceId(id) ? id : null,
    );
  }
}
