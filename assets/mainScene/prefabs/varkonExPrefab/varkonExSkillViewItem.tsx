/*
 * Draws the square icon of an extra skill, both as a prefab and as a piece for other prefabs.
 * Callers may set name and position, but the size is applied after their props and stays 120.
 * Order matters: the mask darkens the icon and race beneath it, while the level and the selection
 * frame follow it and stay bright. At 132 the frame stands out 6 on each side.
 */
import { color, Frame, Image, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonExSkillViewItem } from '@/units/ex/varkonExSkillViewItem';

const SIZE = { width: 120, height: 120 };

/** An extra skill; fill it with `$varkonExSkillViewItem`, or let a list do so. */
export const ExSkill = ({ name = 'varkonExSkillViewItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...SIZE} is={varkonExSkillViewItem}>
    {[part(Button), part(ButtonScaler), part(Reminder)]}
    <Image path="kit/slotBack" tint={color.line} {...SIZE} />
    <node name="_icon" width={104} height={104}>
      <Sprite />
    </node>
    <Image path="kit/slot" tint={color.accent} {...SIZE} />
    <node name="_img_race" width={34} height={34} x={-40} y={40}>
      <Sprite />
    </node>
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={112} height={112} />
    <Frame name="_img_levelBg" look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={84} height={24} y={-46}>
      <Text name="_txt_level" lan="" size={16} bold tint={color.gold} width={80} height={24} />
    </Frame>
    <Frame name="_img_select" look="select" tint={color.gold} width={132} height={132} />
  </node>
);

/**
 * The same piece with its default name, as a prefab of its own.
 */
export default <ExSkill />;
