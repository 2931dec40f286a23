import '@/core/ConfigManager';
import { Invoke, provide } from '@/core/services';
import '@/hero/gear/chipData';
import '@/hero/heroSkills';

declare module '@/core/services' {
  interface Services {
    Chip: ChipManager;
  }
}

type Id = number | string;

/** What the tables say about tactics chips and their skills, as `Invoke.Chip`. */
export class ChipManager {
  GetQualityByChipId(chip: Id): number {
    return Number(Invoke.Config.getRowAttr('tactics_chip', 'id', chip, 'quality') ?? 0);
  }

  GetItemSkillName(skill: Id): string {
    return Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'name') ?? '';
  }

  GetItemSkillQuality(skill: Id): number | null {
    return Invoke.Config.getRowAttr('tactics_chip_skill', 'skill', skill, 'quality');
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
