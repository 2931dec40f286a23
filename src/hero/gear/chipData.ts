import { sumBy } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';
import type { OwnedRecord } from '@/player/bag/bagData';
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

declare module '@/player/bag/bagData' {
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
  /** What was chosen for a chip that is developed; empty or 0 for nothing. */
  primarySkill?: number | '';
  primarySkill2?: number | '';
  cpSkill?: number | '';
}

/** A feature adds the columns that it reads, to this and the next one. */
export interface ChipRow {
  id: number;
  quality: number;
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
}

/** The player's tactics chips, as `Invoke.chipData`. */
export class ChipData extends BagStore<'chipMap'> {
  constructor() {
    super('chipMap');
  }

  /** Adds the skills to the combat of each of these copies. */
  getChipComBat(chips: ChipRecord[]): ChipRecord[] {
    for (const chip of chips) chip.combat += Math.floor(sumBy(chip.skill ?? [], scoreOf));
    return chips;
  }
}

const scoreOf = (skill: number): number =>
  Number(Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', skill, 'score', true, true) ?? 0);

provide('chipData', () => new ChipData());
