/*
 * Builds the panel of added skills: a toggle group of three tier tabs above a grid of skill cells.
 * As with the attribute panel, one function serves both the lab screen and the standalone prefab.
 */
import { Frame, List, Tab } from '@kit';
import { type NodeProps, type Piece, ToggleGroup } from '@/engine';
import { guildReformLabSkillAddItem } from '@/guild/reform_lab/guildReformLabSkillAddItem';
import { guildReformLabSkillAddPrefab } from '@/guild/reform_lab/guildReformLabSkillAddPrefab';
import { ReformSkill, SKILL } from './guildReformLabSkillItem';

const COLUMNS = 8;

const Skill = <ReformSkill name="guildReformLabSkillAddItem" is={guildReformLabSkillAddItem} />;

/**
 * Column width and row step follow `SKILL`: eight columns of 118 + 24 make 1136 inside the 1216
 * frame, and rows step by 142 + 12 = 154. A larger cell or another column needs that margin
 * checked.
 */
export const AddedPanel = (props: NodeProps): Piece => (
  <Frame {...props} width={1216} height={520} is={guildReformLabSkillAddPrefab}>
    <node name="_tiers" width={520} height={54} y={220}>
      <ToggleGroup />
      {['6_reform_10052', '6_reform_10053', '6_reform_10054'].map((lan, i) => (
        <Tab name={`${i + 1}`} lan={lan} x={(i - 1) * 170} />
      ))}
    </node>
    <List
      name="_skills"
      columns={COLUMNS}
      width={COLUMNS * (SKILL.width + 24)}
      height={424}
      space={SKILL.height + 12}
      y={-34}
      cell={Skill}
    />
  </Frame>
);

export default <AddedPanel name="guildReformLabSkillAddPrefab" />;
