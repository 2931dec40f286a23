/*
 * Lays out a result window that names the position reached, with an AcademySkill block in the
 * middle and a caption under it.
 */
import { AcademySkill, color, font, Result, Text } from '@kit';
import { militaryCollegeExamineSuccPrefab } from '@/fleet/academy/instructors/militaryCollegeExamineSuccPrefab';

export default (
  <Result title="academy_promoted" height={330} is={militaryCollegeExamineSuccPrefab}>
    <Text name="_txt_position" lan="" size={font.title} bold y={122} width={500} />
    <AcademySkill y={6} />
    <Text lan="academy_newSkill" size={font.small} tint={color.soft} y={-110} width={500} />
  </Result>
);
