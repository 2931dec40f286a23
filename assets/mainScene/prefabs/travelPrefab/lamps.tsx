import { color, Image, Row } from '@kit';
import { LAMPS } from '@/economy/travel/pit/showLamps';
import type { NodeProps, Piece } from '@/engine';

/** The lamps that light up on the way to a pit; `showLamps` switches them. */
export const Lamps = ({ size = 40, gap = 16, ...props }: NodeProps & { size?: number; gap?: number }): Piece => (
  <Row gap={gap} {...props}>
    {Array.from({ length: LAMPS }, (_, i) => (
      <node name={`lamp${i}`} width={size} height={size}>
        <Image path="kit/knob" tint={{ ...color.line, a: 150 }} width={size} height={size} />
        <Image name={`_imgIcon${i + 1}`} path="kit/knob" tint={color.gold} width={size} height={size} />
      </node>
    ))}
  </Row>
);
