import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { mergeAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import { getSkillPassiveProperty } from '../data/heroSkills';

declare module '@/core/tables' {
  interface Tables {
    reform: ReformRow;
    reform_inlay: ReformInlayRow;
    awaken_skill: RefitSkillRow;
  }
}

/** Names the group of a unit, or is a level of a group. A feature adds the columns that it reads, also below. */
export interface ReformRow {
  id: number;
  group: number;
}

/** What each level of a group gives its units. */
export interface ReformInlayRow {
  group: number;
  lv: number;
  add_atk: number;
  add_hp: number;
  add_def: number;
}

/** A refit skill. */
export interface RefitSkillRow {
  id: number;
  /** Its direction. */
  type: number;
  skillId: number;
  lv_max: number;
  /** The price of one level. */
  need_item: readonly ItemAmount[];
  preconditions: string;
}

declare module '../skin/skinSkills' {
  interface SkinRow {
    hero_id: number;
    /** What units have in `skin`. */
    skin: number;
    attr: AttrMap;
  }
}

const AMOUNTS = ['hpMax', 'speed', 'atk', 'def'];

/** The bonus of a unit's reform level. */
export function getHeroReMakeAdded({ id, reformLev }: HeroRecord): AttrMap {
  if (!reformLev) return {};
  const { Config } = Invoke;
  const group = Config.getRow('reform', { key: 'id', value: id, isAllowRowNull: true })?.getValFromColName('group');
  const row =
    group !== undefined && Config.getRow('reform_inlay', { key: 'group', value: group, key2: 'lv', value2: reformLev });
  return row ? toUnitAttr(row.getObj(['add_atk', 'add_hp', 'add_def'])) : {};
}

/** The skills of a unit's refit. */
export function getHeroRefitAttr({ repackMap = {} }: HeroRecord): AttrMap {
  const [refit] = Object.entries(repackMap);
  if (!refit) return {};
  const [direction, levels] = refit;
  const sum: AttrMap = {};
  for (const row of Invoke.Config.get('awaken_skill')?.getRowsFromColName('type', direction) ?? []) {
    const level = levels[row.getValFromColName('id')] ?? 0;
    if (level > 0) mergeAttr(sum, getSkillPassiveProperty(row.getValFromColName('skillId'), level));
  }
  return toUnitAttr(sum);
}

/** What the worn skin adds: rates, and amounts. */
export function getSkinAttrAdded({ skin }: HeroRecord): { skinPercentAttr: AttrMap; skinFixValueAttr: AttrMap } {
  const row = skin ? Invoke.Config.getRow('hero_skin', { key: 'skin', value: skin, isAllowRowNull: true }) : null;
  const all = Object.entries(toUnitAttr(row?.getValFromColName('attr', true) || {}));
  const isAmount = ([key]: [string, number]): boolean => AMOUNTS.includes(key);
  return {
    skinPercentAttr: Object.fromEntries(all.filter((entry) => !isAmount(entry))),
    skinFixValueAttr: Object.fromEntries(all.filter(isAmount)),
  };
}

bonusSource('reformAttr', getHeroReMakeAdded);
bonusSource('repackAttr', getHeroRefitAttr);
bonusSource('heroAttr', (unit) => {
  const { skinPercentAttr, skinFixValueAttr } = getSkinAttrAdded(unit);
  return { ...skinPercentAttr, ...skinFixValueAttr };
});
