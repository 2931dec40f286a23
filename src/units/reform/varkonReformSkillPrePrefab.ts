import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ChipRecord } from '@/units/gear/chipData';
import '@/units/gear/equipData';
import type { HeroRecord, WornPiece } from '@/units/data/HeroRecord';
import { activeSuitSkills } from '@/units/gear/suits';
import '@/units/data/heroData';
import { PopupView } from '@/ui/screens/Popup';
import '@/units/chips/ChipManager';
import { chipRowOf } from '@/units/chips/chipIconPrefab';
import './varkonReformSkillPreChipItem';
import './varkonReformSkillPreEquipItem';

type Gear<T> = { getDataByIdAlias(idAlias: string, isQuiet: boolean): T | null };

/** What the cells are given. */
export interface OwnSkill {
  skill: number;
  /** Only recast skills of chips have one. */
  level?: number;
}

const wornOf = <T>(worn: Record<string, WornPiece>, store: Gear<T>): T[] =>
  Object.values(worn).flatMap(({ idAlias }) => store.getDataByIdAlias(idAlias, true) ?? []);

const existing = (skills: readonly (number | '' | undefined)[]): OwnSkill[] =>
  skills.flatMap((skill) => (skill ? [{ skill }] : []));

const recastOf = ({ skill = [], skillLevArr = [] }: ChipRecord): OwnSkill[] =>
  skill.flatMap((one, i) => (one ? [{ skill: one, level: skillLevArr[i] ?? 1 }] : []));

/** Those of a chip that is developed. */
const developedOf = ({ id, primarySkill, primarySkill2, cpSkill }: ChipRecord): OwnSkill[] =>
  existing([chipRowOf(id)?.skill_start, primarySkill, primarySkill2, cpSkill]);

/** The skills that a unit has from its chips and its equipment. */
@component('varkonReformSkillPrePrefab')
export class varkonReformSkillPrePrefab extends PopupView<string> {
  protected show(idAlias: string): void {
    const unit: HeroRecord | null = Invoke.heroData.getDataByIdAlias(idAlias, true);
    if (!unit) return;
    const { chipData, equipData, Chip } = Invoke;
    const quality = ({ skill }: OwnSkill) => Number(Chip.GetItemSkillQuality(skill) ?? 0);
    const worn = wornOf(unit.wearChipMap, chipData);
    const chips = [...orderBy(worn.flatMap(recastOf), [quality], ['desc']), ...worn.flatMap(developedOf)];
    const blessings = wornOf(unit.wearEquipMap, equipData).flatMap(({ skill = [] }) => skill);
    const equips = existing([...blessings, ...activeSuitSkills(unit.wearEquipMap)]);
    const { _scrollviewChip, _scrollviewEquip, _noChipSkill, _noEquipSkill } = this.$ui;
    _scrollviewChip.$ScrollViewE.initScrollview(chips, 'varkonReformSkillPreChipItem');
    _scrollviewEquip.$ScrollViewE.initScrollview(equips, 'varkonReformSkillPreEquipItem');
    _noChipSkill.active = chips.length === 0;
    _noEquipSkill.active = equips.length === 0;
  }
}
