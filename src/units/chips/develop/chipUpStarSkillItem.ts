import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showSkillIcon } from '@/units/skills/skillIcon';
import { describeSkill, primaryColor, primaryIcon, primaryType, showSkillKind } from '../primarySkills';

export interface CandidateOptions {
  chosen: number | null;
  choose(skill: number): void;
}

const WHITE = hex('#ffffff');

/** A skill that can be chosen for a chip; without options it only shows itself. */
@component('chipUpStarSkillItem')
export class chipUpStarSkillItem extends DizaView<number, CandidateOptions> {
  protected show(skill: number): void {
    const { _icon, _labName, _labDesc, _chosen } = this.$ui;
    const isPrimary = primaryType(skill) > 0;
    if (isPrimary) showSkillKind(_icon, primaryIcon(skill));
    else showSkillIcon(_icon.$Sprite, skill);
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
    describeSkill(_labDesc, skill);
    _icon.$Sprite.color = _labName.$Label.color = isPrimary ? primaryColor(skill) : WHITE;
    _chosen.active = this.other?.chosen === skill;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.choose(this.data);
  }
}
