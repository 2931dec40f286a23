import { type NodeProps, type Piece, Sprite } from '@/engine';
import { pilotHead } from '@/fleet/pilot/pilotHead';
import { Text } from './text';
import { font } from './theme';

/** A pilot's head with his name; fill it with `$pilotHead.setData`. */
export const PilotHead = ({ name = '_pilotHead', ...props }: NodeProps): Piece => (
  <node name={name} width={130} height={164} {...props} is={pilotHead}>
    <node name="_imgColor" width={124} height={124} y={16}>
      <Sprite />
    </node>
    <node name="_icon" width={108} height={108} y={16}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} bold y={-64} width={160} />
  </node>
);
