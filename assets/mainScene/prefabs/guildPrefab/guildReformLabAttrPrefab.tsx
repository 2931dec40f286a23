/*
 * Builds the attribute panel of the reform lab: a horizontal list whose cell is a category block
 * with a picture, a title and five skills. The panel is exported both as a function for embedding
 * in the lab screen and as a standalone prefab.
 */
import { color, Frame, font, List, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { guildReformLabAttrItem } from '@/guild/reform_lab/guildReformLabAttrItem';
import { guildReformLabAttrPrefab } from '@/guild/reform_lab/guildReformLabAttrPrefab';
import { LabSkill, SKILL } from './guildReformLabSkillItem';

const BLOCK = { width: 392, height: 520 };

/**
 * Slots 0 to 2 stand at x -124, 0 and 124; slots 3 and 4 are centred below them at -62 and 62. The
 * step is the skill width 118 plus 6.
 */
const Category = (
  <Frame name="guildReformLabAttrItem" {...BLOCK} is={guildReformLabAttrItem}>
    <node name="_picture" width={120} height={120} y={186}>
      <Sprite />
    </node>
    <Text name="_title" lan="" size={font.head} bold tint={color.gold} y={104} width={360} />
    {[0, 1, 2, 3, 4].map((slot) => (
      <LabSkill
        name={`_skill${slot}`}
        x={slot < 3 ? (slot - 1) * (SKILL.width + 6) : (slot - 3.5) * (SKILL.width + 6)}
        y={slot < 3 ? 4 : -148}
      />
    ))}
  </Frame>
);

/**
 * The list's 1224 width holds three steps of 408, each a 392 block plus a gap of 16.
 */
export const AttributePanel = (props: NodeProps): Piece => (
  <node {...props} width={1230} height={BLOCK.height} is={guildReformLabAttrPrefab}>
    <List name="_categories" horizontal width={1224} height={BLOCK.height} space={408} cell={Category} />
  </node>
);

export default <AttributePanel name="guildReformLabAttrPrefab" />;
