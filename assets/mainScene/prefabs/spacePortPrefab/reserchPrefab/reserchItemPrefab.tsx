/*
 * Draws one research plot from the ground up: lock, item icon, state and time lie over the ground
 * picture. PLOT is spread after the caller's props, so callers choose name and place while the
 * size stays that of the map.
 */
import { color, font, Image, ItemIcon, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { PLOT } from '@/units/research/plots';
import { reserchItemPrefab } from '@/units/research/reserchItemPrefab';

/** A plot of the research map. */
export const Plot = (props: NodeProps): Piece => (
  <node {...props} {...PLOT} is={reserchItemPrefab}>
    <Image name="_ground" path="kit/plot" {...PLOT} />
    <Image name="_lock" path="kit/iconLock" tint={color.soft} width={36} height={36} y={16} />
    <ItemIcon name="_typeIcon" size={60} y={22} />
    <Text name="_state" lan="" size={font.small} bold outline={color.deep} y={-26} width={130} />
    <Text name="_time" lan="" size={font.small} tint={color.accent} outline={color.deep} y={-50} width={130} />
  </node>
);

export default <Plot name="reserchItemPrefab" />;
