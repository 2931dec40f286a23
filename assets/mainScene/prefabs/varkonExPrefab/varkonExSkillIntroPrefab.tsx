/*
 * Introduces one extra skill: its icon on the left, its name and description on the right. The
 * icon is the shared `ExSkill`, renamed `_skill` so that the component can find it.
 */
import { Dialog, font, Rich, Text } from '@kit';
import { varkonExSkillIntroPrefab } from '@/units/ex/varkonExSkillIntroPrefab';
import { ExSkill } from './varkonExSkillViewItem';

export default (
  <Dialog width={600} height={260} closable={false} is={varkonExSkillIntroPrefab}>
    <ExSkill name="_skill" x={-210} />
    <Text name="_txt_name" lan="" size={font.head} bold align="left" x={-126} y={66} width={380} />
    <Rich name="_txt_des" align="left" size={font.small} width={380} x={-126} y={-16} />
  </Dialog>
);
