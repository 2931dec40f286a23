/*
 * Sets two inherited-skill panels side by side, the current one and the offered one, with an arrow
 * between them and buttons to cancel or accept.
 */
import { color, Dialog, Image, TextButton } from '@kit';
import { militaryCollegeSkillInheritPrefab } from '@/fleet/academy/inherit/militaryCollegeSkillInheritPrefab';
import { InheritedSkill } from './militaryCollegeSkillInheritAttrPrefab';

/**
 * Both panels hold the same inner node names, so _current and _offer are what tells them apart. At
 * 350 wide and x -210 and 210 they leave a gap from -35 to 35, which holds the arrow of 36.
 */
export default (
  <Dialog title="academy_inherit" width={860} height={640} is={militaryCollegeSkillInheritPrefab}>
    <InheritedSkill name="_current" x={-210} y={14} />
    <Image name="_arrow" path="kit/iconNext" tint={color.accent} width={36} height={36} y={14} />
    <InheritedSkill name="_offer" x={210} y={14} />
    <TextButton name="_btnCancel" lan="3_common1" width={210} x={-130} y={-260} />
    <TextButton name="_btnOk" lan="academy_inheritOk" kind="main" width={210} x={130} y={-260} />
  </Dialog>
);
