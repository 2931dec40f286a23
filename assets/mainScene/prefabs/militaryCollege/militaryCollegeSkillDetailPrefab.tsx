/*
 * Lays out the dialog about a single academy skill, with its icon at the upper left and the texts
 * beside and below it. The layout holds no logic: the component passed through is sits on the
 * dialog and receives its data through setData.
 */
import { AcademySkill, color, Dialog, font, Rich, Text, TextButton } from '@kit';
import { militaryCollegeSkillDetailPrefab } from '@/fleet/academy/skills/militaryCollegeSkillDetailPrefab';

/**
 * _btnStudy and _max share the spot at y -156, so showing both would print one over the other.
 * _desc has its anchor at the top and grows downwards from y 42 towards _unlock at y -100.
 */
export default (
  <Dialog title="academy_lesson" width={660} height={440} is={militaryCollegeSkillDetailPrefab}>
    <AcademySkill x={-230} y={50} />
    <Text name="_name" lan="" size={font.head} bold align="left" x={-130} y={106} width={280} />
    <Text name="_type" lan="" size={font.small} tint={color.accent} align="right" x={290} y={106} width={140} />
    <Text name="_level" lan="" tint={color.gold} align="left" x={-130} y={70} width={400} />
    <Rich name="_desc" align="left" anchorY={1} x={-130} y={42} width={420} />
    <Text name="_unlock" lan="" size={font.small} tint={color.soft} y={-100} width={400} />
    <TextButton name="_btnStudy" lan="academy_learn" kind="main" width={220} y={-156} />
    <Text name="_max" lan="academy_topSkill" tint={color.gold} y={-156} width={400} />
  </Dialog>
);
