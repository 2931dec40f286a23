/*
 * Draws eight small plot icons in a centred row. With 22 * k - 77, icon 0 stands at -77 and icon 7
 * at 77, leaving 2 between icons 20 wide.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { reserchIconsPrefab } from '@/units/research/reserchIconsPrefab';

const ICON = { width: 20, height: 20 };

/** The state of all research plots in small pictures. */
export const ResearchIcons = (props: NodeProps): Piece => (
  <node width={180} height={24} {...props} is={reserchIconsPrefab}>
    <node name="_layer" width={180} height={24}>
      {Array.from({ length: 8 }, (_, k) => (
        <node name={`icon${k}`} {...ICON} x={22 * k - 77}>
          <Sprite />
        </node>
      ))}
    </node>
  </node>
);

export default <ResearchIcons name="reserchIconsPrefab" />;
