import { chunk } from 'es-toolkit';
import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import { UnlockManager } from '@/player/UnlockManager';
import type { RefitSkillRow } from '../bonuses/refit';
import type { HeroRecord } from '../data/HeroRecord';
import '../data/heroData';

type Id = number | string;

const FEATURE = 1117;
const FIRST_STAR = 11;

/** Whether the unit's screens lead to its refit. */
export const canRefit = ({ id, star, c_isTry }: HeroRecord & { c_isTry?: boolean }): boolean =>
  !c_isTry &&
  star >= FIRST_STAR &&
  Boolean(Invoke.Config.get('awaken')?.getRowsFromColName('id', id).length) &&
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE);

/** The unit, if it may raise skills of that direction: it chooses one with its first skill. */
function refitUnit(idAlias: string, type: Id): HeroRecord | null {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  if (!unit || unit.star < FIRST_STAR) return null;
  const [chosen = String(type)] = Object.keys(unit.repackMap ?? {});
  return chosen === String(type) ? unit : null;
}

/** Whether a refit skill of the unit can be raised now. */
export function getHeroReFitCanUpgrade(idAlias: string, skillId: Id, type: Id): boolean {
  const unit = refitUnit(idAlias, type);
  const row = unit && skillsOf(type).find((skill) => String(skill.getValFromColName('id')) === String(skillId));
  return Boolean(row && canRaise(unit, row, type));
}

/** Whether any refit skill of that direction can be raised now. */
export function getHeroReFitCanUpgradeByType(idAlias: string, type: Id): boolean {
  const unit = refitUnit(idAlias, type);
  return unit !== null && skillsOf(type).some((row) => canRaise(unit, row, type));
}

const skillsOf = (type: Id): readonly JsonTableRow<RefitSkillRow>[] =>
  Invoke.Config.get('awaken_skill')?.getRowsFromColName('type', type) ?? [];

function canRaise(unit: HeroRecord, row: JsonTableRow<RefitSkillRow>, type: Id): boolean {
  const levels = unit.repackMap?.[type];
  if (levels && (levels[row.getValFromColName('id')] ?? 0) >= row.getValFromColName('lv_max')) return false;
  return (
    isRefitOpen(row.getValFromColName('preconditions'), levels) &&
    Invoke.Bag.isHaveNeed(row.getValFromColName('need_item', true) || [])
  );
}

/** What must be raised before a refit skill opens; `isEither` if one of both is enough. */
export interface RefitConditions {
  first: RefitCondition | null;
  second: RefitCondition | null;
  isEither: boolean;
}
interface RefitCondition {
  id: string;
  level: number;
}

/** Reads "skill,level", maybe another such pair, and "or". */
export function refitConditions(preconditions: string): RefitConditions {
  const [first, second, [word] = []] = chunk(preconditions.split(','), 2);
  const read = ([id, level]: string[] = []) => (id && level ? { id, level: Number(level) } : null);
  return { first: read(first), second: read(second), isEither: word === 'or' };
}

/** Whether a refit skill is open with those levels of its direction; without "or" the first condition counts. */
export function isRefitOpen(preconditions: string, levels: Readonly<Record<string, number>> | undefined): boolean {
  if (!preconditions) return true;
  const { first, second, isEither } = refitConditions(preconditions);
  const isMet = (one: RefitCondition | null): boolean => Boolean(levels && one && (levels[one.id] ?? 0) >= one.level);
  return isMet(first) || (isEither && isMet(second));
}
