import { Frame } from '@kit';
import type { NodeProps, Piece } from '@/engine';

export const PAGE = { width: 760, height: 566 };

/** A page of the guide to a unit; children count from its middle. */
export const Page = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} {...PAGE}>
    <Frame look="panel" {...PAGE}>
      {children}
    </Frame>
  </node>
);
