import { Frame } from '@kit';
import { BlockInput, type NodeProps, type Piece } from '@/engine';

export const SIDE_PANEL = { width: 474, height: 566 };

/** A panel of the hub that stands beside what the unit wears; children count from the middle of its frame. */
export const SidePanel = ({ children, ...props }: NodeProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Frame look="panel" {...SIDE_PANEL} x={382} y={-62}>
      <BlockInput />
      {children}
    </Frame>
  </node>
);
