import '@/core/ConfigManager';
import { logger } from '@/core/Logger';
import { Invoke, provide } from '@/core/services';
import type { RowOf } from '@/core/tables';
import type { ChipRow, ChipSkillRow } from '@/units/gear/chipData';
import '@/units/gear/chipData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { getSkillDescI18n } from '@/units/data/heroSkills';

declare module '@/core/services' {
  interface Services {
    Chip: ChipManager;
  }
}

declare module '@/core/tables' {
  interface Tables {
    tactics_chip_compound: CompoundRow;
    tactics_chip_resolve: { id: number; reward: readonly ItemAmount[] };
    /** The types of primary skills. */
    tactics_skill_type: { skill: number; type: number };
  }
}

/** What it takes to put so many equal chips together. */
interface CompoundRow {
  chip_id: number;
  cost_num: number;
  /** In hundredths of a percent. */
  rate: number;
  other_expend: readonly ItemAmount[];
  /** Given when it fails. */
  award: readonly ItemAmount[];
}

type Id = number | string;

const COLORS = ['#ffffff', '#ffffff', '#bcf068', '#94d3ff', '#efafff', '#ffcc7c', '#ff817b', '#fef9fd'];

/** What the tables say about tactics chips and their skills, as `Invoke.Chip`. Names and texts are text keys. */
export class ChipManager {
  private cell<C extends keyof ChipRow & string>(chip: Id, column: C): NonNullable<ChipRow[C]> | null {
    return Invoke.Config.getRowAttr('tactics_chip', 'id', chip, column);
  }

  GetItemText(chip: Id): string {
    return this.cell(chip, 'name') ?? '';
  }

  GetNameByChipId(chip: Id): string {
    return this.GetItemText(chip);
  }

  GetItemIcon(chip: Id): string {
    return `mainScene/img/imgCardChip/${this.cell(chip, 'icon') ?? ''}`;
  }

  GetQualityByChipId(chip: Id): number {
    return Number(this.cell(chip, 'quality') ?? 0);
  }

  GetTacticsChipColor(chip: Id): string {
    return COLORS[this.GetQualityByChipId(chip)] ?? COLORS[0];
  }

  GetItemNextLevId(chip: Id): number {
    return Number(this.cell(chip, 'next_chip') ?? 0);
  }

  GetItemCompoundExplain(chip: Id): string {
    return this.cell(chip, 'lev_desc') ?? '';
  }

  // ---- Putting chips together

  private attempt(chip: Id, count: Id): CompoundRow | null {
    const query = { key: 'chip_id', value: chip, key2: 'cost_num', value2: count, isAllowRowNull: true } as const;
    return Invoke.Config.getRow('tactics_chip_compound', query)?.getInfo() ?? null;
  }

  /** Counts without a row cost what the first one does. */
  private attemptOrFirst(chip: Id, count: Id): CompoundRow | null {
    return this.attempt(chip, count) ?? Invoke.Config.getRowInfo('tactics_chip_compound', 'chip_id', chip);
  }

  /** How likely so many chips are to become the next one. */
  GetItemNeedMaterialsNum(chip: Id, count: Id): string {
    return `${(this.attempt(chip, count)?.rate ?? 0) / 100}%`;
  }

  GetItemOtherExpend(chip: Id, count: Id): readonly ItemAmount[] {
    return this.attemptOrFirst(chip, count)?.other_expend ?? [];
  }

  /** What a failed attempt gives. */
  GetItemAward(chip: Id, count: Id): readonly ItemAmount[] {
    return this.attemptOrFirst(chip, count)?.award ?? [];
  }

  GetTacticsChipCfg(): RowOf<'tactics_chip_config'> | null {
    return Invoke.Config.getRowInfo('tactics_chip_config', 'id', 1);
  }

  // ---- Skills

  GetItemSkillName(skill: Id): string {
    return Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'name') ?? '';
  }

  GetItemSkillDescription(skill: Id, level?: number | null): ReturnType<typeof getSkillDescI18n> {
    if (!level) logger.error(this, 'GetItemSkillDescription() lv is null.');
    return getSkillDescI18n(skill, level || 1);
  }

  GetItemSkillQuality(skill: Id): number | null {
    return Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', skill, 'quality');
  }

  GetItemQualityList(quality: Id): ChipSkillRow[] {
    return Invoke.Config.getRowInfos('tactics_chip_skill', 'quality', quality);
  }

  /** Whether the skill is a rare one. */
  GetRareByChipId(skill: Id): boolean {
    return Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', skill, 'rare', true, true) === 1;
  }

  /** Each level has a picture of its own. */
  GetChipSkillIconPath(skill: Id, level: number): string {
    const icon = Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'icon') ?? '';
    return `$bundleRes/public/chipSkillIcon/${icon}${level}`;
  }
}

provide('Chip', () => new ChipManager());
