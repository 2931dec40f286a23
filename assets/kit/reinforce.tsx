/*
 * Draws the robots that support a team: a slot, a card, a skill icon and a skill with its
 * description. Open and locked states are laid over each other in one node, and whatever fills the
 * piece chooses between them. `RobotSkill` contains `RobotSkillIcon` and hangs from its upper
 * edge: the head part ends at -91, and the description starts at -104 and grows downwards, so a
 * long text doesn't push anything above it.
 */
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { reinforceSkill } from '@/fleet/reinforce/list/reinforceSkill';
import { Reminder } from '@/player/Reminder';
import { Frame, Image } from './frames';
import { MaxStars } from './stars';
import { Rich, Text } from './text';
import { color, font, qualityColors } from './theme';
import { Tag } from './widgets';

/**
 * Shared by the slot and its layers `_unlock`, `_lock`, `_nodeRed` and `_layer`, so they cover
 * each other exactly. It is spread after the props, so a caller can scale a slot but not resize
 * it.
 */
const SLOT = { width: 104, height: 104 };
/**
 * Also the size of the selection frame, which has to surround the whole card. From the top come
 * the picture (68 to -28), the stars at -38 and the name at -58, with the lower edge at -75; a
 * lower card would cut into the name.
 */
export const ROBOT_CARD = { width: 124, height: 150 };
/**
 * Used for both `_pos` and `_posLock`, so the number stays in place when a slot changes between
 * locked and open. The slot's upper left corner is (-52, 52), which puts the text's position 14 in
 * from both edges.
 */
const corner = { size: font.small, bold: true, outline: color.deep, x: -38, y: 38 };

/** A slot for a robot that supports a team; the look of a `RobotSlot`. */
export const RobotSlot = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} {...SLOT}>
    <Image name="_unlock" path="kit/buttonPlain" {...SLOT}>
      <node name="_head" width={92} height={92}>
        <Sprite />
      </node>
      <Image name="_imgAdd" path="kit/iconPlus" tint={color.accent} width={38} height={38} />
      <Text name="_pos" {...corner} />
    </Image>
    <Image name="_lock" path="kit/slotBack" tint={color.line} {...SLOT}>
      <Text name="_posLock" {...corner} />
      <Image path="kit/iconLock" tint={color.soft} width={32} height={32} y={10} />
      <Text name="_labLock" lan="" size={font.tiny} tint={color.soft} width={98} height={40} y={-29} />
    </Image>
    {children}
    <node name="_nodeRed" {...SLOT}>
      {part(Reminder)}
    </node>
    <node name="_layer" {...SLOT} />
  </node>
);

/** A robot with its stars, or locked; `showRobotCard` fills it. */
export const RobotCard = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} {...ROBOT_CARD}>
    <node name="_img_color" width={96} height={96} y={20}>
      <Sprite />
    </node>
    <node name="_icon" width={86} height={86} y={20}>
      <Sprite />
    </node>
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={92} height={92} y={20}>
      <Image path="kit/iconLock" tint={color.soft} width={30} height={30} />
    </Image>
    <MaxStars size={16} y={-38} />
    <Text name="_labName" lan="" size={font.tiny} width={112} y={-58} />
    <Frame name="_img_select" look="select" tint={color.accent} {...ROBOT_CARD} active={false} />
    {children}
  </Frame>
);

/** A robot's skill with its level; fill it with `$reinforceSkill`. */
export const RobotSkillIcon = ({ name = '_reinforceSkill', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={84} height={84} is={reinforceSkill}>
    <Image path="kit/slotBack" tint={qualityColors[3]} width={84} height={84} />
    <node name="_icon" width={72} height={72}>
      <Sprite />
    </node>
    <Image path="kit/slot" tint={color.line} width={84} height={84} />
    <Frame
      name="_skill"
      look="plateDark"
      border={8}
      tint={{ ...color.white, a: 225 }}
      width={52}
      height={22}
      x={18}
      y={-34}
    >
      <Text name="_labSkillLevel" size={font.tiny} bold tint={color.gold} width={48} height={22} />
    </Frame>
  </node>
);

/** What a robot does; `showRobotSkill` fills it. It counts from its upper edge. */
export const RobotSkill = ({ width = 380, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={90}>
    <node name="_skillBg" width={width} height={90} y={-46}>
      <RobotSkillIcon x={44 - width / 2} />
      <Text name="_labSkillName" lan="" bold align="left" x={100 - width / 2} y={20} width={width - 104} />
      {[1, 2].map((i) => (
        <Tag
          name={`_skillTypeBg${i}`}
          label={`_skillType${i}`}
          lan=""
          tint={color.accent}
          width={92}
          x={50 - width / 2 + 100 * i}
          y={-16}
        />
      ))}
    </node>
    <Rich name="_labSkillDesc" size={font.small} align="left" anchorY={1} width={width} x={-width / 2} y={-104} />
    <Text name="_imgNull" lan="reinforce_noSkill" size={font.small} tint={color.soft} y={-60} width={width} />
  </node>
);
