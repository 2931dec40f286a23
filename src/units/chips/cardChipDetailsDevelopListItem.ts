import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import { describeSkill, primaryIcon, showSkillKind } from './primarySkills';

/** A skill of a developed chip, or what opens its place. */
type DevelopLine = { skill: number; icon: string } | { locked: string };

/** The starting skill and both primary ones, as far as there is something to say about them. */
export function developLines({ primarySkill, primarySkill2 }: Partial<ChipRecord>, row: ChipRow): DevelopLine[] {
  const primary = (pool: ChipRow['skill'], skill: number | '' | undefined, locked: string): DevelopLine[] => {
    if (pool.length > 0) return skill ? [{ skill, icon: primaryIcon(skill) }] : [];
    return locked ? [{ locked }] : [];
  };
  return [
    ...(row.skill_start ? [{ skill: row.skill_start, icon: 'skill_start' }] : []),
    ...primary(row.skill, primarySkill, row.skill_unlock_desc),
    ...primary(row.skill2, primarySkill2, row.skill_unlock_desc2),
  ];
}

@component('cardChipDetailsDevelopListItem')
export class cardChipDetailsDevelopListItem extends DizaView<DevelopLine> {
  protected show(line: DevelopLine): void {
    const { _kind, _labDesc } = this.$ui;
    _kind.active = 'skill' in line;
    if ('skill' in line) {
      showSkillKind(_kind, line.icon);
      describeSkill(_labDesc, line.skill);
    } else _labDesc.$i18nLabel.init(line.locked);
  }
}
