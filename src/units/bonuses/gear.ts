import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/player/PropertyMgr';
import { mergeAttr, sumAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import '../gear/chipData';
import '../gear/equipData';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import * as skills from '../data/heroSkills';
import type { AttrEntry } from '../gear/equipData';
import { activeSuitSkills } from '../gear/suits';

declare module '@/core/tables' {
  interface Tables {
    tactics_chip_attr: { id: number; power: number; attr_fixed: AttrMap; attr_per: AttrMap };
  }
}

/** A map in the keys of units, as tables name them. */
export function getS2CAttrDataKeys(attributes: Readonly<AttrMap>): AttrMap {
  const renamed: AttrMap = {};
  for (const key in attributes) mergeAttr(renamed, { [Invoke.PropertyMgr.toLowerCase(key)]: attributes[key] });
  return renamed;
}

/** The sum of a list of the server's, in the keys of the tables. */
export function getS2CAttrData(list: readonly AttrEntry[]): AttrMap {
  const sum: AttrMap = {};
  for (const { id, value } of list) mergeAttr(sum, { [Invoke.PropertyMgr.toLowerCase(id)]: value });
  return sum;
}

/** What a skill adds, in the keys of the tables. */
export const getSkillPassiveAttr = (skill: number | string, level: number): AttrMap =>
  skills.getSkillPassiveProperty(skill, level);

/** The same in the keys of units, with the rates of the tables. */
export const getSkillPassiveProperty = (skill: number | string, level: number, isNegative = false): AttrMap =>
  Invoke.PropertyMgr.objToUpperCase(skills.getSkillPassiveProperty(skill, level, isNegative));

export function getHeroChipAdded({ wearChipMap }: HeroRecord): AttrMap {
  const sum: AttrMap = {};
  for (const { idAlias } of Object.values(wearChipMap ?? {})) {
    const chip = Invoke.chipData.getDataByIdAlias(idAlias, true);
    const row = chip && Invoke.Config.getRow('tactics_chip_attr', { key: 'id', value: chip.id });
    if (!row) continue;
    mergeAttr(sum, row.getValFromColName('attr_fixed', true) || {});
    mergeAttr(sum, row.getValFromColName('attr_per', true) || {});
  }
  return toUnitAttr(sum);
}

export function getHeroEquipAdded({ wearEquipMap }: HeroRecord): AttrMap {
  const sum: AttrMap = {};
  for (const { idAlias } of Object.values(wearEquipMap ?? {})) {
    const { attr, secondAttrArr = [], skill = [] } = Invoke.equipData.getDataByIdAlias(idAlias, true) ?? {};
    if (!attr) continue;
    mergeAttr(sum, getS2CAttrData(attr));
    mergeAttr(sum, getS2CAttrData(secondAttrArr));
    // A blessing may have left its first place empty.
    for (const id of skill.filter(Boolean)) {
      const level = Invoke.Config.getRowAttr('equip_skill_group', 'skill_id', id, 'skill_lv') ?? 0;
      mergeAttr(sum, getSkillPassiveAttr(id, level));
    }
  }
  return toUnitAttr(sum);
}

/** What the skills of suits add of which enough pieces are worn. */
const getSuitAdded = ({ wearEquipMap }: HeroRecord): AttrMap =>
  toUnitAttr(sumAttr(activeSuitSkills(wearEquipMap ?? {}).map((skill) => getSkillPassiveAttr(skill, 1))));

bonusSource('attrChip', getHeroChipAdded);
bonusSource('equipAttr', getHeroEquipAdded);
bonusSource('equipAttr', getSuitAdded);
