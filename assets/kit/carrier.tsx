import { type NodeProps, type Piece, Sprite } from '@/engine';
import { scienceIconPrefab } from '@/fleet/carrier/science/scienceIconPrefab';
import { carrierIconTacticsEffect } from '@/fleet/carrier/tactics/carrierIconTacticsEffect';
import { meritoriousEffectPrefab } from '@/fleet/merit/rank/meritoriousEffectPrefab';
import { Frame, Image } from './frames';
import { Text } from './text';
import { color, font, qualityColors } from './theme';

const SIZE = 100;
const whole = { width: SIZE, height: SIZE };

/** A skill of the ship, or its place; fill it with `$scienceIconPrefab`. It is 100 wide: others give a size. */
export const ScienceIcon = ({
  name = '_scienceIconPrefab',
  size = SIZE,
  children,
  ...props
}: NodeProps & { size?: number }): Piece => (
  <node name={name} {...props} {...whole} scaleX={size / SIZE} scaleY={size / SIZE} is={scienceIconPrefab}>
    <Image path="kit/slotBack" tint={qualityColors[3]} {...whole} />
    <node name="_science_Icon" width={86} height={86} active={false}>
      <Sprite />
    </node>
    <Image name="_science_bg_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={88} height={88} />
    <Image name="_skill_passive" path="kit/slot" tint={color.line} {...whole} />
    <Image name="_skill_active" path="kit/slot" tint={color.accent} {...whole} active={false} />
    <Image name="_img_add" path="kit/iconPlus" width={40} height={40} active={false} />
    <Image name="_science_lock" path="kit/iconLock" width={38} height={38} active={false} />
    {children}
  </node>
);

/** What the icons of skills look like that are unlocked with a level; each kind has a component of its own. */
const LevelSkillIcon = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} {...whole}>
    <Image path="kit/slotBack" tint={qualityColors[5]} {...whole} />
    <node name="_img_icon" width={86} height={86}>
      <Sprite />
    </node>
    <Image path="kit/slot" tint={qualityColors[5]} {...whole} />
    <Frame
      name="_img_bg_lv"
      look="plateDark"
      border={8}
      tint={{ ...color.white, a: 220 }}
      width={52}
      height={22}
      y={-38}
    >
      <Text name="_txt_skillLv" size={font.tiny} bold width={48} height={20} />
    </Frame>
    <Image name="_img_bg_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} width={88} height={88}>
      <Text name="_txt_unlock" lan="" size={font.tiny} tint={color.soft} width={84} />
    </Image>
    {children}
  </node>
);

/** A skill of a tactic; fill it with `$carrierIconTacticsEffect`. */
export const TacticsSkillIcon = ({ name = '_carrierIconTacticsEffect', ...props }: NodeProps): Piece => (
  <LevelSkillIcon name={name} {...props} is={carrierIconTacticsEffect} />
);

/** A merit skill; fill it with `$meritoriousEffectPrefab.setData`. */
export const MeritSkillIcon = ({ name = '_meritoriousEffectPrefab', ...props }: NodeProps): Piece => (
  <LevelSkillIcon name={name} {...props} is={meritoriousEffectPrefab} />
);
