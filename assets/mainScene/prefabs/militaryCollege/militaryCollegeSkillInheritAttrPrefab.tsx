/*
 * Builds the panel that shows an instructor, one skill and the attributes that come with it, with
 * an arrow button on either side. The panel is a function, so that other layouts can place it
 * several times under names of their own, while the default export is the same panel standing
 * alone. Its props are spread after the default size but before is, so a caller can change size,
 * place and name but not the component.
 */
import { color, Frame, font, IconButton, List, Rich, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { militaryCollegeSkillInheritAttrItem } from '@/fleet/academy/inherit/militaryCollegeSkillInheritAttrItem';
import { militaryCollegeSkillInheritAttrPrefab } from '@/fleet/academy/inherit/militaryCollegeSkillInheritAttrPrefab';

/**
 * Shared by the attribute row and its list. The list spreads it and then sets height 120, which
 * replaces the 34; with a spacing of 40, three rows fit and 6 stays free between them.
 */
const LINE = { width: 300, height: 34 };

/**
 * The name starts at x -110, clear of the icon that ends at -118, and the value ends at 138,
 * inside the row's edge at 150.
 */
const line = (
  <Frame name="militaryCollegeSkillInheritAttrItem" look="row" {...LINE} is={militaryCollegeSkillInheritAttrItem}>
    <node name="_attrIcon" width={24} height={24} x={-130}>
      <Sprite />
    </node>
    <Text name="_attrName" lan="" size={font.small} tint={color.soft} align="left" x={-110} width={140} />
    <Text name="_attrValue" size={font.small} bold tint={color.good} align="right" x={138} width={100} />
  </Frame>
);

/** A skill that a unit has inherited, or can. */
export const InheritedSkill = (props: NodeProps): Piece => (
  <Frame look="panel" width={350} height={430} {...props} is={militaryCollegeSkillInheritAttrPrefab}>
    <node name="_content" width={350} height={430}>
      <node name="_head" width={60} height={60} x={-130} y={172}>
        <Sprite />
      </node>
      <Text name="_instructor" lan="" bold align="left" x={-90} y={172} width={220} />
      <node name="_skillIcon" width={92} height={92} y={86}>
        <Sprite />
      </node>
      <Text name="_skillTitle" lan="" bold tint={color.gold} y={20} width={310} />
      <Rich name="_skillDesc" size={font.small} tint={color.soft} anchorY={1} y={0} width={310} />
      <List name="_attrs" {...LINE} height={120} space={40} y={-140} cell={line} />
    </node>
    <IconButton name="_btn_bleft" icon="iconNext" width={44} height={44} x={-150} y={86} scaleX={-1} />
    <IconButton name="_btn_bright" icon="iconNext" width={44} height={44} x={150} y={86} />
  </Frame>
);

export default <InheritedSkill name="militaryCollegeSkillInheritAttrPrefab" />;
