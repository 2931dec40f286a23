/*
 * Lays out a driver in three forms: a sheet of facts, a card for a list, and rows of what he has
 * learnt. The sheet has a fixed head and bonuses above a scrolling column of skills. Names carry
 * the numbers by which other code finds the rows: bonuses and skills count from 1, learnt rows
 * from 0. In the learnt rows `group` stands before the row number, so group "1" and row 2 give
 * `_img_pro12`, and several sets can share a screen without clashing names.
 */
import { Button, Layout, Mask, type NodeProps, type Piece, part, ref, ScrollView, Sprite } from '@/engine';
import { pilotItem } from '@/fleet/driver/pilotItem';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { Text } from './text';
import { color, font } from './theme';
import { Bar, Tag } from './widgets';

/**
 * Width of the sheet's sections and of the skill texts. The skill window keeps its top at -170:
 * with `skills` at 228 its centre is at -284 and its bottom at -398.
 */
const WIDTH = 520;

/**
 * Sized for the grid in `DriverFacts`: two of 254 with a gap of 12 fill the 520, and two rows of
 * 38 with a gap of 8 fill its height of 84. The grid has `resize` off, so a change here needs new
 * numbers there too.
 */
const Bonus = (props: NodeProps): Piece => (
  <Frame look="row" width={254} height={38} {...props}>
    <node name="img_pro" width={26} height={26} x={-106}>
      <Sprite />
    </node>
    <Text name="txt_proValue" size={font.small} align="left" x={-84} width={200} />
  </Frame>
);

/**
 * The description grows with its text and the vertical layout stacks it under the title, so no
 * fixed height is given. The scrolling content is anchored at its top and placed at `skills / 2`,
 * the upper edge of the window, so longer skills extend downwards. The description is anchored at
 * its centre because it has no `x`: its 520 then span -260 to 260, in line with the title.
 */
const Skill = (props: NodeProps): Piece => (
  <node width={WIDTH} {...props}>
    <Layout type="vertical" spacingY={4} />
    <node name="title" width={WIDTH} height={28}>
      <Image path="kit/iconStar" width={18} height={18} x={-WIDTH / 2 + 10} />
      <Text name="txtName" size={font.small} bold tint={color.accent} align="left" x={-WIDTH / 2 + 26} width={480} />
    </node>
    <Text name="txt_skillDes" size={font.small} align="left" anchorX={0.5} width={WIDTH} overflow="resizeHeight" />
  </node>
);

/** Who a driver is, what he adds and what he can; `showDriver` fills it. It is 520 wide and ends where `skills` says. */
export const DriverFacts = ({ skills = 228, children, ...props }: NodeProps & { skills?: number }): Piece => (
  <node width={WIDTH} {...props}>
    <node name="_bgColor" width={WIDTH} height={140}>
      <Sprite />
    </node>
    <node name="_icon" width={116} height={116} x={-186}>
      <Sprite />
    </node>
    <Text name="_txt_pilotName" size={font.head} bold align="left" x={-112} y={24} width={350} />
    <Image path="kit/iconPower" width={26} height={26} x={-99} y={-18} />
    <Text name="_txt_itemPowerNum" size={font.head} bold tint={color.gold} align="left" x={-80} y={-18} width={200} />
    <node width={WIDTH} height={84} y={-122}>
      <Layout type="grid" columns={2} spacingX={12} spacingY={8} resize={false} />
      {[1, 2, 3, 4].map((row) => (
        <Bonus name={`_attrItem${row}`} />
      ))}
    </node>
    <node width={WIDTH} height={skills} y={-170 - skills / 2}>
      <ScrollView vertical content={ref('_skillContent')} />
      <node width={WIDTH} height={skills}>
        <Mask />
        <node name="_skillContent" width={WIDTH} anchorY={1} y={skills / 2}>
          <Layout type="vertical" spacingY={8} />
          {[1, 2, 3, 4].map((row) => (
            <Skill name={`_nodeSkill${row}`} />
          ))}
        </node>
      </node>
    </node>
    {children}
  </node>
);

/**
 * Spread after the props, so the card keeps this size whatever a caller passes. The inner sizes
 * are written out to match: the selection frame, 156 by 196, stands 3 out on each side, and the
 * dark mask, 142 by 182, stays 4 inside.
 */
export const DRIVER_CARD = { width: 150, height: 190 };

/** A driver of the list; fill it with the component's `setData`. */
export const DriverCard = ({ name = 'pilotItem', ...props }: NodeProps): Piece => (
  <Frame name={name} look="panel" {...props} {...DRIVER_CARD} is={pilotItem}>
    {[part(Button), part(ButtonScaler)]}
    <ItemIcon name="_itemIconPrefab_pilot" size={96} y={34} />
    <Text name="_txt_roleName" lan="" size={font.small} bold y={-30} width={136} />
    <Text name="_txt_equiped" lan="driver_mounted" size={font.tiny} tint={color.good} x={-20} y={-66} width={90} />
    <ItemIcon name="_itemIconPrefab_hero" size={40} x={46} y={-66} />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 150 }} width={142} height={182}>
      <Text name="_txt_noGet" lan="4_wish116" size={font.small} tint={color.soft} y={-74} width={130} />
    </Image>
    <Tag name="_img_new" lan="hero_new" tint={color.gold} width={52} height={22} x={-44} y={84} />
    <node name="_img_roleNor" {...DRIVER_CARD}>
      {part(Reminder)}
    </node>
    <Frame name="_img_roleSel" look="select" tint={color.accent} width={156} height={196} />
  </Frame>
);

/** What a driver has learnt; `showLearnt` fills it. Several on a screen need a `group`. */
export const LearntRows = ({ group = '', ...props }: NodeProps & { group?: string }): Piece => (
  <node width={400} height={180} {...props}>
    {[0, 1, 2].map((row) => (
      <Frame name={`_img_pro${group}${row}`} look="row" width={400} height={52} y={60 - row * 60}>
        <Text
          name={`_txt_name${group}${row}`}
          lan=""
          size={font.small}
          tint={color.soft}
          align="left"
          x={-186}
          y={8}
          width={220}
        />
        <Text name={`_txt_attr${group}${row}`} bold align="right" x={186} y={8} width={130} />
        <Bar name={`_img_bar${group}${row}`} width={372} height={8} y={-16} />
      </Frame>
    ))}
  </node>
);
