import { Frame } from '@kit';
import { hex, type NodeProps, type Piece } from '@/engine';

export const ROW = { width: 640, height: 64 };

/** A row of goods; the numbers on it are dark. */
export const CityRow = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="plate" border={8} tint={hex('#c3d6e2')} {...ROW} {...props}>
    {children}
  </Frame>
);
