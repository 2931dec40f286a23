import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import { primaryIcon } from '../primarySkills';

/** The place of a skill that the player chooses. */
export type ChosenSlot = 'primarySkill1' | 'primarySkill2' | 'cpSkill';

/** What a place for a skill of a developed chip shows. */
export type SkillSlot = { idAlias: string } & (
  | { type: 'lock' | 'lock_center'; i18Key: string }
  | {
      type: 'skill';
      skillId: number;
      skillIcon: string;
      primarySkill?: boolean;
      primarySkill2?: boolean;
      cpSkill?: boolean;
    }
  | { type: 'selectPrimary' | 'selectPrimary2' | 'selectCP' }
);

/** The places of a chip: two primary skills with the start skill between them, and the combined skill. */
export function skillSlots({ idAlias, primarySkill, primarySkill2, cpSkill }: ChipRecord, row: ChipRow): SkillSlot[] {
  const primary = (
    skillId: number | '' | undefined,
    i18Key: string,
    place: 'primarySkill' | 'primarySkill2',
    choice: 'selectPrimary' | 'selectPrimary2',
  ): SkillSlot => {
    if (i18Key) return { idAlias, type: 'lock', i18Key };
    if (!skillId) return { idAlias, type: choice };
    return { idAlias, type: 'skill', skillId, skillIcon: primaryIcon(skillId), [place]: true };
  };
  const start = (): SkillSlot[] => {
    const { skill_start: skillId, skill_start_unlock_desc: i18Key } = row;
    if (i18Key) return [{ idAlias, type: 'lock', i18Key }];
    return skillId ? [{ idAlias, type: 'skill', skillId, skillIcon: 'skill_start' }] : [];
  };
  const combined = (): SkillSlot => {
    const { cp_skill_unlock_desc: i18Key } = row;
    if (i18Key) return { idAlias, type: 'lock', i18Key };
    if (cpSkill) return { idAlias, type: 'skill', skillId: cpSkill, skillIcon: 'skill_cp', cpSkill: true };
    return primarySkill && primarySkill2
      ? { idAlias, type: 'selectCP' }
      : { idAlias, type: 'lock_center', i18Key: '5_chip_25' };
  };
  return [
    primary(primarySkill, row.skill_unlock_desc, 'primarySkill', 'selectPrimary'),
    ...start(),
    primary(primarySkill2, row.skill_unlock_desc2, 'primarySkill2', 'selectPrimary2'),
    combined(),
  ];
}

/** What the player chooses at a place, if there is anything to choose. */
export function chosenSlot(slot: SkillSlot): ChosenSlot | null {
  if (slot.type === 'selectCP' || (slot.type === 'skill' && slot.cpSkill)) return 'cpSkill';
  if (slot.type === 'selectPrimary2' || (slot.type === 'skill' && slot.primarySkill2)) return 'primarySkill2';
  if (slot.type === 'selectPrimary' || (slot.type === 'skill' && slot.primarySkill)) return 'primarySkill1';
  return null;
}

const CHOICES = 'mainScene/prefabs/CardDetails/cardChip/';

/** The screen in which the skill for a place is chosen. */
export const choiceScreen = (slot: ChosenSlot): string =>
  CHOICES + (slot === 'cpSkill' ? 'chipUpStarSelectCpSkill' : 'chipUpStarSelectSkill');
