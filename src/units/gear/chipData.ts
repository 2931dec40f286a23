import { orderBy, sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { BagStore } from '@/bag/BagStore';
import type { OwnedRecord } from '@/bag/bagData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { copyJson } from '@/core/copyJson';
import { Invoke, provide } from '@/core/services';
import type { Wearable } from './wearable';

declare module '@/core/services' {
  interface Services {
    chipData: ChipData;
  }
}

declare module '@/core/tables' {
  interface Tables {
    tactics_chip: ChipRow;
    tactics_chip_skill: ChipSkillRow;
  }
}

declare module '@/bag/bagData' {
  interface BagRecord {
    chipMap: Record<string, ChipRecord>;
  }
}

/** One tactics chip. */
export interface ChipRecord extends OwnedRecord, Wearable {
  /** Without its skills. */
  combat: number;
  skill?: number[];
  skillLevArr?: number[];
  /** What recasting has brought, until the player keeps it. */
  reloadSkill?: number[];
  reloadSkillLevArr?: number[];
  /** What was chosen for a chip that is developed; empty or 0 for nothing. */
  primarySkill?: number | '';
  primarySkill2?: number | '';
  cpSkill?: number | '';
}

export enum ChipType {
  /** Several equal ones make the next. */
  compound = 1,
  /** Grows by stars. */
  develop = 2,
}

/** One kind of chip, at one star. Costs and choices may be empty texts. */
export interface ChipRow {
  id: number;
  name: string;
  icon: string;
  quality: number;
  type: ChipType;
  /** What becomes of it; 0 for the last. */
  next_chip: number;
  /** Tells what several of them make. */
  lev_desc: string;
  star: number;
  /** Empty for chips without stars. */
  star_max: number | '';
  /** What it takes to become this one. */
  star_need: readonly ItemAmount[] | '';
  /** What recasting costs; empty if that can't be done. */
  ref_expend: readonly ItemAmount[] | '';
  /** The primary skills to choose from, for both places. */
  skill: readonly number[] | '';
  skill2: readonly number[] | '';
  /** While set, the place is closed, and this tells until when. */
  skill_unlock_desc: string;
  skill_unlock_desc2: string;
  skill_start_unlock_desc: string;
  cp_skill_unlock_desc: string;
  skill_start: number | '';
  /** The combined skills to choose from, and the types of the primary skills that each list belongs to. */
  cp_skill: readonly (readonly number[])[] | '';
  skill_type: readonly (readonly [number, number])[] | '';
  /** What it costs to choose again. */
  resetting: readonly ItemAmount[] | '';
  cp_skill_resetting: readonly ItemAmount[] | '';
  /** The luck that it takes to choose the outcome of a recast, and the level of what can be chosen. */
  lucky_ref_num: number;
  lucky_skill_quality: number;
}

/** Skills of chips, which describe themselves. */
export interface ChipSkillRow {
  skill: number;
  desc: string;
  quality: number;
  /** 1 for the rare ones. */
  rare: number;
  /** What it adds to its chip's combat. */
  score: number;
  /** 2 for those that count for the unit as well. */
  ability_type: number;
  /** The rounds after which it works again. */
  cd: number;
}

/** The player's tactics chips, as `Invoke.chipData`. */
export class ChipData extends BagStore<'chipMap'> {
  constructor() {
    super('chipMap');
  }

  /** What no unit wears, the strongest first. */
  getUnUseChipData(): ChipRecord[] {
    const free = this.getChipComBat(copyJson(this.getDatas(true).filter(isUnworn)));
    return orderBy(free, ['combat', ({ id }) => columnOf(id, 'quality'), 'id'], ['desc', 'desc', 'asc']);
  }

  /** What can be put together, the highest id first. */
  getUnUseChipData1(): ChipRecord[] {
    return this.materials('desc');
  }

  /** The same, the lowest id first. */
  getUnUseChipData2(): ChipRecord[] {
    return this.materials('asc');
  }

  private materials(order: 'asc' | 'desc'): ChipRecord[] {
    const isMaterial = (chip: ChipRecord): boolean =>
      isUnworn(chip) && !chip.lock && columnOf(chip.id, 'type') === ChipType.compound;
    return copyJson(orderBy(this.getDatas(true).filter(isMaterial), ['id'], [order]));
  }

  getChipItemId(idAlias: string): number {
    return this.getDataByIdAlias(idAlias, true)?.id ?? 0;
  }

  /** What its skills add to the combat of its unit. */
  getChipByHeroComBat({ skill = [] }: ChipRecord): number {
    const counts = (id: number): boolean =>
      Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', id, 'ability_type', true, true) === 2;
    return Math.floor(sumBy(skill.filter(counts), scoreOf));
  }

  /** Adds the skills to the combat of each of these copies. */
  getChipComBat(chips: ChipRecord[]): ChipRecord[] {
    for (const chip of chips) chip.combat += Math.floor(sumBy(chip.skill ?? [], scoreOf));
    return chips;
  }
}

/** What the skills of a chip are worth, or those of a recast that waits, if these are better. */
export const skillWorth = ({ skill, skillLevArr, reloadSkill, reloadSkillLevArr }: ChipRecord): number =>
  Math.max(worthOf(skill, skillLevArr), worthOf(reloadSkill, reloadSkillLevArr));

const worthOf = (skills: readonly number[] = [], levels: readonly number[] = []): number =>
  sumBy(skills, (id, i) => scoreOf(id) * (levels[i] ?? 1));

const isUnworn = ({ isWear }: ChipRecord): boolean => !isWear;
const columnOf = (id: number, column: 'quality' | 'type'): number =>
  Invoke.Config.getRowAttr('tactics_chip', 'id', id, column) ?? 0;
const scoreOf = (skill: number): number =>
  Number(Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', skill, 'score', true, true) ?? 0);

provide('chipData', () => new ChipData());
