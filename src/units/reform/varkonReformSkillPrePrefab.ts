import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/gear/chipData';
import '@/units/gear/equipData';
import type { HeroRecord, WornPiece } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import { PopupView } from '@/ui/screens/Popup';
import '@/units/chips/ChipManager';
import './varkonReformSkillPreChipItem';
import './varkonReformSkillPreEquipItem';

type Gear = { getDataByIdAlias(idAlias: string, isQuiet: boolean): { skill?: number[] } | null };

/** What the cells are given. */
export interface OwnSkill {
  skill: number;
}

const skillsOf = (worn: Record<string, WornPiece>, store: Gear): OwnSkill[] =>
  Object.values(worn)
    .flatMap(({ idAlias }) => store.getDataByIdAlias(idAlias, true)?.skill ?? [])
    .flatMap((skill) => (skill ? [{ skill }] : []));

/** The skills that a unit has from its chips and its equipment. */
@component('varkonReformSkillPrePrefab')
export class varkonReformSkillPrePrefab extends PopupView<string> {
  protected show(idAlias: string): void {
    const unit: HeroRecord | null = Invoke.heroData.getDataByIdAlias(idAlias, true);
    if (!unit) return;
    const { chipData, equipData, Chip } = Invoke;
    const quality = ({ skill }: OwnSkill) => Number(Chip.GetItemSkillQuality(skill) ?? 0);
    const chips = orderBy(skillsOf(unit.wearChipMap, chipData), [quality], ['desc']);
    const equips = skillsOf(unit.wearEquipMap, equipData);
    const { _scrollviewChip, _scrollviewEquip, _noChipSkill, _noEquipSkill } = this.$ui;
    _scrollviewChip.$ScrollViewE.initScrollview(chips, 'varkonReformSkillPreChipItem');
    _scrollviewEquip.$ScrollViewE.initScrollview(equips, 'varkonReformSkillPreEquipItem');
    _noChipSkill.active = chips.length === 0;
    _noEquipSkill.active = equips.length === 0;
  }
}
