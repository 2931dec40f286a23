/*
 * Lays out the dialog of a hunt's boss: its name on the left, and on the right its skills, its
 * rewards, a checkbox and the buttons to team up or fight alone.
 */
import { BossName, CheckBox, color, Dialog, font, ItemIcon, Line, List, SkillIcon, Text, TextButton } from '@kit';
import { huntBossPrefab, huntBossSkillPrefab } from '@/modes/challenge/hunt/huntBossPrefab';

const SKILL = { width: 104, height: 136 } as const;
/**
 * For left-aligned text x is the left edge, so the headings run from 20 to 480, the same span as
 * the two buttons at the bottom.
 */
const right = { align: 'left', x: 20, width: 460 } as const;

const Skill = (
  <node name="huntBossSkillPrefab" {...SKILL} is={huntBossSkillPrefab}>
    <SkillIcon name="_skillPrefab" size={92} y={14} />
  </node>
);

const Reward = <ItemIcon name="itemIconPrefab" size={86} />;

/**
 * The skill step of 112 is the cell's 104 plus 8, so four skills take 448 of the 470.
 */
export default (
  <Dialog title="hunt_leader" width={1060} height={600} is={huntBossPrefab}>
    <BossName x={-270} y={-36} />
    <Text lan="hunt_leaderSkills" size={font.small} tint={color.soft} {...right} y={186} />
    <List name="_skills" horizontal width={470} height={SKILL.height} x={250} y={96} space={112} cell={Skill} />
    <Line width={470} x={250} y={14} />
    <Text lan="hunt_rewards" size={font.small} tint={color.soft} {...right} y={-12} />
    <List name="_rewards" horizontal width={470} height={92} x={250} y={-76} space={96} cell={Reward} />
    <CheckBox name="_toggle" lan="hunt_skip" x={34} y={-160} />
    <TextButton name="_btnTeam" lan="hunt_team" width={220} x={130} y={-232} />
    <TextButton name="_btnFight" lan="hunt_alone" kind="main" width={220} x={370} y={-232} />
  </Dialog>
);
