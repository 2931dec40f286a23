import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import type { SkillType } from '../data/heroSkills';
import { showSkillIcon } from '../skills/skillIcon';

interface SkillRise {
  skill_data: readonly { skill_id: number; lev: number; type: SkillType }[];
}

const PASSIVE = 3;

/** Celebrates skills that have risen. */
@component('card_skill_success')
export class card_skill_success extends ResultView<SkillRise> {
  protected show({ skill_data }: SkillRise): void {
    for (const [i, node] of this.$ui._skills.children.entries()) {
      const skill = skill_data[i];
      node.active = Boolean(skill?.skill_id);
      if (!skill || !node.active) continue;
      showSkillIcon(node.getChildByName('icon')!.$Sprite, skill.skill_id);
      node.getChildByName('level')!.$Label.string = `Lv.${skill.lev}`;
      node.getChildByName('passive')!.active = skill.type >= PASSIVE;
    }
  }
}
