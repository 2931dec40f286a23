/*
 * Draws a panel with two skill slots at the left and a scrolling list at the right, together with
 * a row that such a list can show. SkillSlots passes the picture's name and size to both slots,
 * and each slot's index becomes the ending of its node names; the rows come in from outside as
 * `cell`. The pieces keep no state of their own: several nodes start inactive, and what changes
 * later is reached by node name, so renaming a node breaks whoever looks it up.
 */
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { IconButton, TextButton } from './buttons';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';

/** The number of the queue that uses something; for `markQueue`. */
export const QueueMark = ({
  name = '_imgQueue',
  label = '_labQueue',
  ...props
}: NodeProps & { label?: string }): Piece => (
  <node name={name} width={76} height={26} active={false} {...props}>
    <Sprite />
    <Text name={label} lan="" size={font.tiny} bold outline={color.deep} width={70} height={24} />
  </node>
);

/**
 * With middles at 148 and -156, slots of this height cover 30 to 266 and -274 to -38. The gap of
 * 68 between them holds the 52 high `_btn_change` at y -4, so a taller slot needs new positions in
 * SkillSlots.
 */
const SLOT = { width: 250, height: 236 };

interface SlotProps extends NodeProps {
  /**
   * 0 for the upper slot and 1 for the lower one, by their order in SkillSlots. It ends the node
   * names, as in `_exSkillName0` and `_reserveUnit1`.
   */
  index: number;
  /** The name of the picture's node, without the index. */
  picture: string;
  /**
   * Of the picture alone; the slot around it keeps the size in SLOT.
   */
  size: { width: number; height: number };
  children?: Piece;
}

/** A unit that the slot's skill sends for. */
const Reserve = ({ index }: { index: number }): Piece => (
  <node name={`_reserve${index}`} width={76} height={76} x={78} y={-38} active={false}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Frame look="plate" border={8} tint={color.deep} width={76} height={76} />
    <Image path="kit/iconPlus" tint={color.accent} width={32} height={32} />
    <ItemIcon name={`_reserveUnit${index}`} size={72} />
  </node>
);

/**
 * SLOT is spread after the other props, so a width or height from the caller has no effect, while
 * x and y pass through. The children come last and count from the slot's middle, which is how
 * Reserve lands in its lower right part.
 */
const Slot = ({ index, picture, size, children, ...props }: SlotProps): Piece => (
  <Frame look="panel" {...props} {...SLOT}>
    <Image name={`_jiaIcon${index}`} path="kit/iconPlus" tint={color.soft} width={48} height={48} />
    <node name={`${picture}${index}`} {...size} y={14}>
      <Sprite />
    </node>
    <Text name={`_exSkillName${index}`} lan="" size={font.small} bold outline={color.deep} width={230} y={-96} />
    <Text
      name={`_mcSkillLv${index}`}
      lan=""
      size={font.small}
      tint={color.gold}
      outline={color.deep}
      align="left"
      x={-112}
      y={98}
      active={false}
    />
    <IconButton name={`_btn_resetLv${index}`} icon="iconClose" width={36} height={36} x={100} y={94} />
    {children}
  </Frame>
);

interface SkillSlotsProps extends NodeProps {
  /**
   * Both slots get the same one: `_pic` would give the nodes `_pic0` and `_pic1`.
   */
  picture: string;
  size: { width: number; height: number };
  /**
   * The list sets its cells 126 apart; a SkillRow is 118 high, which leaves 8 between two rows.
   */
  cell: Piece;
  /** Some of the skills send for units. */
  reserve?: boolean;
}

/** The current queue's two slots for skills, beside all skills; for panels made of `SkillSlotsPanel`. */
export const SkillSlots = ({ picture, size, cell, reserve = false, ...props }: SkillSlotsProps): Piece => (
  <node width={1240} height={620} {...props}>
    {[148, -156].map((y, index) => (
      <Slot index={index} picture={picture} size={size} x={-470} y={y}>
        {reserve && <Reserve index={index} />}
      </Slot>
    ))}
    <IconButton name="_btn_change" icon="iconReset" width={52} height={52} x={-470} y={-4} />
    <List name="_scrollviewR" width={900} height={590} x={150} space={126} cell={cell} />
  </node>
);

interface SkillRowProps extends NodeProps {
  /** Skills say what they are good for. */
  explained?: boolean;
}

/** A skill to take, remove or learn; for rows made of `SkillSlotsRow`. */
export const SkillRow = ({ explained = false, children, ...props }: SkillRowProps): Piece => {
  // The three buttons share one place, so whoever fills the row has to leave at most one of them
  // active, or they cover each other. They reach from 295 to 425, clear of the queue mark, which
  // ends at 262.
  const button = { width: 130, height: 48, size: font.small, x: 360 };
  return (
    <Frame look="row" {...props} width={890} height={118}>
      {explained && <node name="_nodeTouch" width={700} height={118} x={-90} />}
      <Image path="kit/slotBack" tint={color.line} width={92} height={92} x={-384} />
      <node name="_img_heroIcon" width={84} height={84} x={-384}>
        <Sprite />
      </node>
      <Image name="_img_lock" path="kit/white" tint={{ ...color.deep, a: 170 }} width={88} height={88} x={-384}>
        <Image path="kit/iconLock" width={38} height={38} />
      </Image>
      <Text name="_txt_heroName" lan="" bold align="left" x={-318} y={explained ? 32 : 18} width={300} />
      {explained && (
        <>
          <Text name="_txt_levLb" lan="" size={font.small} tint={color.gold} align="left" x={0} y={32} width={90} />
          <Text name="_txt_heroExplain" lan="" size={font.small} tint={color.soft} align="left" x={-318} width={420} />
        </>
      )}
      <Image path="kit/iconPower" width={20} height={20} x={-308} y={explained ? -32 : -18} />
      <Text
        name="_txt_powerValue"
        size={font.small}
        bold
        tint={color.gold}
        align="left"
        x={-292}
        y={explained ? -32 : -18}
        width={200}
      />
      <QueueMark name="_img_Queue" label="_txt_labQueue" x={224} />
      <TextButton name="_btn_set" lan="battleCfg_use" kind="main" {...button} />
      <TextButton name="_btn_remove" lan="battleCfg_remove" {...button} />
      <TextButton name="_btn_create" lan="battleCfg_learn" {...button} />
      {children}
    </Frame>
  );
};
