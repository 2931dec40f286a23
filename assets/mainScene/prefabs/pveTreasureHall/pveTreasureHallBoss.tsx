/*
 * Lays out the boss dialog: picture, name and description on top, and a scrolling list of skills
 * below. Skill is the cell the list repeats, and both are measured from the same left edge.
 */
import { color, Dialog, Frame, font, List, Rich, SkillPicture, Text } from '@kit';
import { Sprite } from '@/engine';
import { pveTreasureHallSkillPrefab } from '@/modes/pve/hub/bossSkills';
import { pveTreasureHallBoss } from '@/modes/pve/treasure_hall/pveTreasureHallBoss';

const ROW = { width: 700, height: 110 } as const;
/**
 * Offsets run from a row's centre, so this is its left edge, -350. The skill picture at left + 62
 * lands at -288.
 */
const left = -ROW.width / 2;

const Skill = (
  <Frame name="pveTreasureHallSkillPrefab" look="row" {...ROW} is={pveTreasureHallSkillPrefab}>
    <SkillPicture x={left + 62} />
    <Text name="_skillName" lan="" bold align="left" x={left + 122} y={32} width={520} />
    <Rich name="_skillDesc" size={font.small} tint={color.soft} align="left" x={left + 122} y={-16} width={560} />
  </Frame>
);

/**
 * Rows step by 118, so a height of 300 shows two whole skills and part of a third.
 */
export default (
  <Dialog title="treasure_lastBoss" width={780} height={560} is={pveTreasureHallBoss}>
    <node name="_bossImg" width={120} height={120} x={left + 64} y={138}>
      <Sprite />
    </node>
    <Text name="_bossName" lan="" size={font.head} bold align="left" x={left + 144} y={172} width={520} />
    <Text
      name="_bossDes"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={left + 144}
      y={116}
      width={540}
      height={70}
    />
    <List name="_skills" width={ROW.width} height={300} y={-98} space={ROW.height + 8} cell={Skill} />
  </Dialog>
);
