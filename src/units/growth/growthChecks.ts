import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import '@/player/userData';
import '@/units/awake/HeroAwakeManager';
import type { AwakeNeed } from '@/units/awake/HeroAwakeManager';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';
import { levelOf, stepOf } from '../data/heroGrowth';
import { getPVP_Qualifying, isExpendable } from './materials';
import { GetHeroStarNeed, GetUpHeroLvNeed, whyNoStar } from './needs';
import { countHeroMassProduce } from './substitutes';

/** Lower ones are worth no hint. */
const FIRST_STAR = 4;
/** Lower ones are no materials. */
const MATERIAL_STAR = 3;

const unitOf = (idAlias: string): HeroRecord | null => Invoke.heroData.getDataByIdAlias(idAlias, true);

/** Whether the unit can gain a level now. In a sync slot it rises with the shared one only. */
export function isEnableHeroLevelUp(idAlias: string): boolean {
  const unit = unitOf(idAlias);
  const cap = unit && stepRow(unit)?.getValFromColName('max_lev');
  if (!unit || unit.syncLevel || !cap || unit.level >= cap) return false;
  return Invoke.Bag.isHaveNeed(GetUpHeroLvNeed(levelOf(unit))) && isNextLevelOpen(unit);
}

/** Whether the unit has reached the end of its step and can break through. */
export function isEnableHeroStepUp(idAlias: string): boolean {
  const unit = unitOf(idAlias);
  const step = unit && stepRow(unit);
  if (!unit || unit.syncLevel || !step || unit.level < step.getValFromColName('max_lev')) return false;
  const need = step.getValFromColName('need', true) || [];
  return need.length > 0 && Invoke.Bag.isHaveNeed(need) && isNextLevelOpen(unit);
}

const stepRow = (unit: HeroRecord) =>
  Invoke.Config.getRow('heroPromotion', { key: 'break_lev', value: stepOf(unit), isAllowRowNull: true });

/** Levels take a star and a shared sync level. */
function isNextLevelOpen(unit: HeroRecord): boolean {
  const next = Invoke.Config.getRow('heroLv', { key: 'lv', value: levelOf(unit) + 1, isAllowRowNull: true });
  return (
    unit.star >= Number(next?.getValFromColName('need_star') ?? 0) &&
    Invoke.syncData.getSyncMinLevel() >= Number(next?.getValFromColName('sync_lev') ?? 0)
  );
}

/** Whether there is all that the unit's next star takes; with `ignoreLocks` also units that would have to be released. */
export function isEnableHeroStarUp(idAlias: string, ignoreLocks = false): boolean {
  const unit = unitOf(idAlias);
  if (!unit || unit.star < FIRST_STAR || whyNoStar(unit)) return false;
  const { need1, need2, need3 } = GetHeroStarNeed(unit.id, unit.star);
  if (!Invoke.Bag.isHaveNeed(need3)) return false;

  const defenders = ignoreLocks ? [] : getPVP_Qualifying();
  const isOffered = (one: HeroRecord): boolean =>
    one !== unit &&
    one.star >= MATERIAL_STAR &&
    (ignoreLocks || (isExpendable(one) && !defenders.includes(one.idAlias)));
  const offered = Invoke.heroData.getDatas(true).filter(isOffered);

  const reserved = new Set<HeroRecord>();
  for (const { id, star, num } of need1) {
    const found = offered.filter((one) => one.id === id && one.star === star && !reserved.has(one)).slice(0, num);
    if (found.length < num) return false;
    for (const one of found) reserved.add(one);
  }
  // The player picks for these, so each need looks at all that is left.
  return need2.every((need) => {
    const { camp, star, num } = need;
    const isFit = (one: HeroRecord): boolean =>
      !reserved.has(one) && one.star === star && (!camp || raceOf(one) === camp) && isExpendable(one);
    const found = offered.filter(isFit).length;
    return found >= num || found + countHeroMassProduce(need) >= num;
  });
}

const raceOf = ({ id }: HeroRecord): number => Invoke.Config.getRowAttr('hero', 'id', id, 'race') ?? 0;

/** Whether the player has a skin for the unit, which wears none. */
export function isEnableHeroWearSkin(idAlias: string): boolean {
  const unit = unitOf(idAlias);
  if (!unit || unit.skin) return false;
  const owned = Invoke.userData.getUserInfo().playerSkinData?.heroSkinList ?? [];
  const skins = owned.length > 0 ? Invoke.Config.get('hero_skin')?.getRowsFromColName('hero_id', unit.id) : [];
  return skins?.some((row) => owned.includes(row.getValFromColName('id'))) ?? false;
}

/** Whether there is all that it takes to activate a core of the unit's exclusive equipment. */
export function getHeroAwakeCostType({ id }: HeroRecord, type: number): boolean {
  const { Config, Bag, HeroAwakeManager } = Invoke;
  const exclusive = Config.getRow('exclusive', { key: 'hero_id', value: id, isAllowRowNull: true });
  if (!exclusive) return false;
  const query = { key: 'exclusiveId', value: exclusive.getValFromColName('id'), key2: 'type', value2: type } as const;
  const core = Config.getRow('exclusiveCore', { ...query, isAllowRowNull: true });
  if (!core) return false;
  const needs = (['need1', 'need2', 'need3'] as const).flatMap((need) => core.getValFromColName(need, true) || []);
  const isMet = (need: AwakeNeed): boolean =>
    'star' in need && need.star
      ? HeroAwakeManager.GetHeroAwakeNeedHeros(need).length >= need.num
      : Bag.getPropertyCount(need.id ?? 0) >= need.num;
  return needs.filter(Boolean).every(isMet);
}
