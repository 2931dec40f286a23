import { color, Frame, font, GuildBanner, Head, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { mineHolder } from '@/modes/pve/mine/mineHolder';

/** Who holds a point; fill it with `$mineHolder.setData`. */
export const Holder = ({ width = 560, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} width={width} height={100} is={mineHolder}>
    <Head x={56 - width / 2} scaleX={0.8} scaleY={0.8} />
    <Text name="_labName" size={font.head} bold align="left" x={112 - width / 2} y={16} width={230} />
    <Text name="_labServer" lan="" size={font.small} align="left" x={112 - width / 2} y={-18} width={230} />
    <node name="_nodeGuild" width={180} height={90} x={width / 2 - 100}>
      <GuildBanner x={-56} scaleX={0.6} scaleY={0.6} />
      <Text name="_labGuild" size={font.small} align="left" x={-16} width={110} />
    </node>
  </Frame>
);

/** A figure with its name before it. */
export const Fact = ({ name, lan, width = 260, ...props }: NodeProps & { lan: string }): Piece => (
  <node {...props} width={width} height={30}>
    <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-width / 2} width={width * 0.56} />
    <Text name={name} lan="" size={font.body} bold align="right" x={width / 2} width={width * 0.42} />
  </node>
);
