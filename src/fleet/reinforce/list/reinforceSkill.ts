import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showSkillIcon } from '@/units/skills/skillIcon';

declare module '@/engine/core/node' {
  interface Node {
    readonly $reinforceSkill: reinforceSkill;
  }
}

interface RobotSkill {
  skillId: number;
  skillLevel: number;
}

/** The skill of a robot with its level, if it has one. The kit has it as `RobotSkillIcon`. */
@component('reinforceSkill')
export class reinforceSkill extends DizaView<RobotSkill> {
  protected show({ skillId, skillLevel }: RobotSkill): void {
    const { _icon, _skill, _labSkillLevel } = this.$ui;
    showSkillIcon(_icon.$Sprite, skillId);
    _skill.active = skillLevel > 0;
    _labSkillLevel.$Label.string = `Lv.${skillLevel}`;
  }
}
