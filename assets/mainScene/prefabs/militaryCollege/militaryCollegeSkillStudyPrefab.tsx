/*
 * Lays out the skills screen in three parts: a list of instructors at the left, the half-length
 * picture of one with name and position in the middle, and a grid of skills at the right. Cell
 * sizes and spacing come from the kit's constants, so the lists follow when the shared cells
 * change.
 */
import {
  ACADEMY_SKILL,
  AcademySkill,
  color,
  Frame,
  font,
  HomeButton,
  INSTRUCTOR,
  Instructor,
  ItemNum,
  List,
  Screen,
  Text,
} from '@kit';
import { Sprite } from '@/engine';
import { militaryCollegeSkillStudyItemPrefab } from '@/fleet/academy/skills/militaryCollegeSkillStudyItemPrefab';
import { militaryCollegeSkillStudyPrefab } from '@/fleet/academy/skills/militaryCollegeSkillStudyPrefab';

/**
 * Kept apart from the screen's body because Screen takes its bar as a separate prop.
 */
const bar = (
  <>
    <ItemNum name="_itemNum1" x={470} y={-36} />
    <HomeButton />
  </>
);

/**
 * The panel behind the skills is a sibling placed before the list, so it is drawn beneath it.
 * Three columns of 186 make 558 in a panel of 590, which leaves 16 on each side.
 */
export default (
  <Screen title="academy_skills" background="public/img/bg/academy" bar={bar} is={militaryCollegeSkillStudyPrefab}>
    <List
      name="_tabs"
      width={INSTRUCTOR.width}
      height={590}
      space={INSTRUCTOR.space}
      x={-490}
      y={-40}
      cell={<Instructor name="militaryCollegeSkillStudyItemPrefab" is={militaryCollegeSkillStudyItemPrefab} />}
    />
    <node name="_img_half" width={330} height={386} x={-182} y={-10}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.title} bold x={-182} y={-232} width={320} />
    <Text name="_txt_position" lan="" tint={color.gold} x={-182} y={-266} width={320} />
    <Frame look="panel" width={590} height={590} x={310} y={-40} />
    <List
      name="_skills"
      width={3 * 186}
      height={566}
      space={ACADEMY_SKILL.height + 24}
      columns={3}
      x={310}
      y={-40}
      cell={<AcademySkill name="militaryCollegeTrainSkillItem" />}
    />
  </Screen>
);
