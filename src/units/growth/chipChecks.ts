import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import '@/bag/BagManager';
import '@/units/chips/ChipManager';
import { type ChipRecord, ChipType } from '../gear/chipData';
import { isFree } from '../gear/wearable';
import '../data/heroData';
import { levelOf } from '../data/heroGrowth';

declare module '@/core/tables' {
  interface Tables {
    tactics_chip_config: ChipConfig;
  }
}

/** The level and the star at which a unit can wear its first and its second chip. */
interface ChipConfig {
  id: number | string;
  open_lev: readonly [level: number, star: number];
  open_lev2: readonly [level: number, star: number];
  /** What many failed attempts to put chips together bring, and the points that it takes. */
  reward: readonly ItemAmount[];
  score_max: number;
}

const SLOTS = ['open_lev', 'open_lev2'] as const;

/** Whether the slot is open and there is a better chip for it. */
export function isEnableHeroChip(idAlias: string, pos: number): boolean {
  const { heroData, chipData, Chip, Config } = Invoke;
  const unit = heroData.getDataByIdAlias(idAlias, true);
  const slot = SLOTS[pos];
  if (!unit || !slot) return false;
  const [level, star] = Config.getRowAttr('tactics_chip_config', 'id', 1, slot, true, true) ?? [0, 0];
  if (levelOf(unit) < level || unit.star < star) return false;
  const free = chipData.getDatas(true).filter(isFree);
  const entry = heroData.getHeroWearChipInfo(unit, pos);
  const worn = entry && chipData.getDataByIdAlias(entry.idAlias, true);
  if (!worn) return free.length > 0;
  const quality = Chip.GetQualityByChipId(worn.id);
  return free.some(({ id, combat }) => combat > worn.combat && Chip.GetQualityByChipId(id) > quality);
}

/** Whether a worn chip can become its next star. */
export function isChipDevelopUpStar(idAlias: string): boolean {
  const { Config, Bag } = Invoke;
  const next = developedChip(idAlias)?.row.getValFromColName('next_chip');
  const need = next && Config.getRow('tactics_chip', { key: 'id', value: next })?.getValFromColName('star_need', true);
  return Boolean(need) && Bag.isHaveNeed(need || []);
}

/** Whether a worn chip waits for the choice of its first or its second primary skill. */
export function isChipDevelopSelectSkill(idAlias: string, place: 'primarySkill' | 'primarySkill2'): boolean {
  const found = developedChip(idAlias);
  const pool = found?.row.getValFromColName(place === 'primarySkill' ? 'skill' : 'skill2', true);
  return Boolean(pool?.length) && !found!.chip[place];
}

/** Whether there is anything to do for a chip that is developed. */
export const isChipDevelop = (idAlias: string): boolean =>
  isChipDevelopUpStar(idAlias) ||
  isChipDevelopSelectSkill(idAlias, 'primarySkill') ||
  isChipDevelopSelectSkill(idAlias, 'primarySkill2') ||
  isChipDevelopSelectCPSkill(idAlias);

/** Whether there is anything to do for what the unit wears in a slot. */
export function isEnableDevelopChip(idAlias: string, pos: number): boolean {
  const unit = Invoke.heroData.getDataByIdAlias(idAlias, true);
  const worn = unit && Invoke.heroData.getHeroWearChipInfo(unit, pos);
  return worn !== null && isChipDevelop(worn.idAlias);
}

/** Whether a worn chip waits for the choice of its combined skill. */
export function isChipDevelopSelectCPSkill(idAlias: string): boolean {
  const found = developedChip(idAlias);
  if (!found) return false;
  const { primarySkill, primarySkill2, cpSkill } = found.chip;
  return Boolean(primarySkill && primarySkill2 && !cpSkill) && found.row.getValFromColName('cp_skill', true).length > 0;
}

/** The chip, if a unit wears it and it is one to develop. */
function developedChip(idAlias: string) {
  const chip: ChipRecord | null = Invoke.chipData.getDataByIdAlias(idAlias, true);
  const row = chip && !isFree(chip) && Invoke.Config.getRow('tactics_chip', { key: 'id', value: chip.id });
  return row && row.getValFromColName('type') === ChipType.develop ? { chip, row } : null;
}
