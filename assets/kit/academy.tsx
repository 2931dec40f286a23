/*
 * Draws two cells of the academy, a skill and an instructor, whose pictures and labels start blank
 * for a component to fill. `AcademySkill` brings its own component, while `Instructor` takes one
 * from the caller through `is`. Both put `Reminder` on a picture node inside the cell, not on the
 * root.
 */
import { type NodeProps, type Parts, type Piece, part, Sprite } from '@/engine';
import { militaryCollegeTrainSkillItem } from '@/fleet/academy/skills/militaryCollegeTrainSkillItem';
import { Reminder } from '@/player/Reminder';
import { Frame } from './frames';
import { Text } from './text';
import { color, font } from './theme';

/**
 * Spread after the caller's props, so a width or height passed to `AcademySkill` has no effect.
 * The children have fixed offsets that fit just this size.
 */
export const ACADEMY_SKILL = { width: 150, height: 160 } as const;

/** A skill of the academy; fill it with `$militaryCollegeTrainSkillItem.setData`. */
export const AcademySkill = ({ name = '_skill', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...ACADEMY_SKILL} is={militaryCollegeTrainSkillItem}>
    <node name="_icon" width={104} height={104} y={18}>
      <Sprite />
      {part(Reminder)}
      <node name="_cover" width={112} height={112} active={false}>
        <Sprite />
      </node>
    </node>
    <Frame
      name="_nameBg"
      look="plateDark"
      border={8}
      tint={{ ...color.white, a: 225 }}
      width={150}
      height={46}
      y={-57}
    />
    <Text name="_skillName" lan="" size={font.small} y={-57} width={146} height={46} />
    <Frame name="_canLearn" look="plate" border={8} tint={color.gold} width={110} height={28} y={-56} active={false}>
      <Text lan="academy_canLearn" size={font.small} bold tint={color.dark} width={100} />
    </Frame>
  </node>
);

/**
 * `space` is the height plus the gap, 92 + 10 = 102. The frame inside is 14 narrower and 10 less
 * high than the cell, which makes it 236 by 82.
 */
export const INSTRUCTOR = { width: 250, height: 92, space: 102 } as const;

/** An instructor to choose; the look of an `InstructorCell`. */
export const Instructor = ({ is, name }: { is: Parts; name: string }): Piece => (
  <node name={name} width={INSTRUCTOR.width} height={INSTRUCTOR.height} is={is}>
    <node name="_frame" width={INSTRUCTOR.width - 14} height={INSTRUCTOR.height - 10}>
      <Sprite />
      {part(Reminder)}
    </node>
    <node name="_head" width={76} height={76} x={-74}>
      <Sprite />
    </node>
    <Text name="_name" lan="" bold align="left" x={-24} width={136} />
  </node>
);
