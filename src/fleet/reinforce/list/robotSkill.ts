import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import { reinforceHelper } from '../reinforceHelper';
import './reinforceSkill';

const NO_LABELS: readonly string[] = [];

/** The skill that a robot has at a star, and its level. */
export const robotSkillAt = (robot: number, star: number): { skillId: number; skillLevel: number } => ({
  skillId: reinforceHelper.getReinforceStarRow(robot, star)?.skill ?? 0,
  skillLevel: star + 1,
});

/** Fills the kit's `RobotSkill` with what a robot does at a star, by default its own; null shows that there is none. */
export function showRobotSkill(
  ui: Record<string, Node>,
  robot: number | null,
  star = robot ? reinforceHelper.getStarByReinforceId(robot) : 0,
): void {
  const { _skillBg, _labSkillDesc, _imgNull, _labSkillName, _reinforceSkill } = ui;
  _skillBg.active = _labSkillDesc.active = robot !== null;
  _imgNull.active = robot === null;
  if (robot === null) return;
  const skill = robotSkillAt(robot, star);
  _reinforceSkill.$reinforceSkill.setData(skill);
  _labSkillName.$i18nLabel.init(Invoke.Config.getRowAttr('skill_desc', 'id', skill.skillId, 'name') ?? '');
  const { string, params } = getSkillDescI18n(skill.skillId, skill.skillLevel);
  _labSkillDesc.$i18nLabel.init(string, params);
  const labels = Invoke.Config.getRowAttr('reinforce_robot_make', 'id', robot, 'label', true, true) || NO_LABELS;
  for (const i of [0, 1]) {
    ui[`_skillTypeBg${i + 1}`].active = Boolean(labels[i]);
    if (labels[i]) ui[`_skillType${i + 1}`].$i18nLabel.init(labels[i]);
  }
}
