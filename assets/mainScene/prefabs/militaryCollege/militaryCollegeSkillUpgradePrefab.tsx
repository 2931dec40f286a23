/*
 * Lays out the upgrade dialog for an academy skill: the skill on top, two boxes that compare its
 * description before and after, then the costs and the button. The arrow between the boxes gives
 * the reading direction, left to right.
 */
import { AcademySkill, AmountStrip, color, Dialog, Frame, font, Image, Rich, Text, TextButton } from '@kit';
import { militaryCollegeSkillUpgradePrefab } from '@/fleet/academy/skills/militaryCollegeSkillUpgradePrefab';

/**
 * Both boxes take this size so that they stay level. At x -184 and 184 they leave 68 between them
 * for the arrow of 30.
 */
const HALF = { width: 300, height: 170 };

/**
 * The descriptions hang from y 38 in a box whose lower edge is at -85, so text taller than 123
 * runs out of it.
 */
export default (
  <Dialog title="academy_upgrade" width={740} height={560} stays is={militaryCollegeSkillUpgradePrefab}>
    <AcademySkill x={-230} y={130} />
    <Text name="_name" lan="" size={font.head} bold align="left" x={-130} y={168} width={400} />
    <Text name="_type" lan="" size={font.small} tint={color.accent} align="left" x={-130} y={134} width={400} />
    <Frame look="row" {...HALF} x={-184} y={-38}>
      <Text name="_leftTitle" lan="" bold y={60} width={260} />
      <Rich name="_leftDesc" size={font.small} anchorY={1} y={38} width={270} />
    </Frame>
    <Image path="kit/iconNext" tint={color.accent} width={30} height={30} y={-38} />
    <Frame look="row" {...HALF} x={184} y={-38}>
      <Text name="_rightTitle" lan="" bold tint={color.gold} y={60} width={260} />
      <Rich name="_rightDesc" size={font.small} anchorY={1} y={38} width={270} />
    </Frame>
    <AmountStrip name="_costs" width={500} y={-156} />
    <TextButton name="_btnUp" lan="academy_upgrade" kind="main" width={240} y={-218} />
  </Dialog>
);
