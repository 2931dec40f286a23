import type { NodeProps, Piece } from '@/engine';
import { starConditions } from '@/modes/pve/hub/starConditions';
import { Image } from './frames';
import { Text } from './text';
import { color, font } from './theme';

const CONDITION = { width: 420, height: 34 } as const;

/** A condition of a level with its star; for `showCondition`. */
export const StarCondition = ({ width = CONDITION.width, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={CONDITION.height}>
    <Image path="kit/iconStar" tint={color.dark} width={24} height={24} x={16 - width / 2} />
    <Image name="star" path="kit/iconStar" width={26} height={26} x={16 - width / 2} active={false} />
    <Text name="descrip" lan="" size={font.small} align="left" x={38 - width / 2} width={width - 40} />
  </node>
);

/** The conditions of a level, one below the other; fill it with `$starConditions.setData`. */
export const StarConditions = ({ name = '_conditions', width = CONDITION.width, ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={width} height={3 * CONDITION.height} is={starConditions}>
    {[1, 0, -1].map((line, i) => (
      <StarCondition name={`${i}`} width={width} y={line * CONDITION.height} active={false} />
    ))}
  </node>
);
