/*
 * Lays out a companion robot's facts and a plain one-column list of attributes. `RobotFacts`
 * stacks a coloured head with picture, name, power and stars, then a row for the skill, then a
 * two-column list of attributes. The places are empty sprites and named texts that other code
 * fills, and children are added after them for what a screen needs besides.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { Frame, Image } from './frames';
import { List } from './list';
import { AttrLine } from './results';
import { MaxStars } from './stars';
import { Text } from './text';
import { color, font } from './theme';

/**
 * Default width of `AttrList`, whose caller may change it, but fixed for the parts inside
 * `RobotFacts`: another `width` there resizes the root alone. The list of `RobotFacts` keeps its
 * top edge at -180, 10 below the skill row, and grows downwards. With `attributes` at 176 its
 * centre is at -268 and its bottom at -356, room for four rows of 44.
 */
const WIDTH = 520;

/** A list of attributes, one below the other; fill it with `attrLines`. */
export const AttrList = ({ grows = false, width = WIDTH, ...props }: NodeProps & { grows?: boolean }): Piece => (
  <List {...props} width={width} space={44} cell={<AttrLine name="attrLine" grows={grows} width={width} />} />
);

/** What a companion robot is, gives and can; `showPibro` fills it. It is 520 wide; `attributes` is the height of their list. */
export const RobotFacts = ({ attributes = 176, children, ...props }: NodeProps & { attributes?: number }): Piece => (
  <node width={WIDTH} {...props}>
    <node name="_bgColor" width={WIDTH} height={140}>
      <Sprite />
    </node>
    <node name="_icon" width={116} height={116} x={-186}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-112} y={40} width={350} />
    <Image path="kit/iconPower" width={26} height={26} x={-99} y={4} />
    <Text name="_txt_itemPowerNum" size={font.head} bold tint={color.gold} align="left" x={-80} y={4} width={200} />
    <MaxStars name="_starsMaxPrefab" x={-40} y={-38} />
    <Frame look="row" width={WIDTH} height={92} y={-124}>
      <node name="_imgSkillIcon" width={68} height={68} x={-214}>
        <Sprite />
      </node>
      <Text
        name="_labSkillName"
        lan=""
        size={font.small}
        bold
        tint={color.accent}
        align="left"
        x={-168}
        y={28}
        width={400}
      />
      <Text
        name="_labSkillDesc"
        lan=""
        size={font.small}
        align="left"
        verticalAlign="top"
        x={-168}
        y={-14}
        width={412}
        height={54}
      />
    </Frame>
    <List
      name="_scrollviewAttr1"
      width={WIDTH}
      height={attributes}
      y={-180 - attributes / 2}
      space={44}
      columns={2}
      cell={<AttrLine name="attrLine" width={WIDTH / 2 - 4} />}
    />
    {children}
  </node>
);
