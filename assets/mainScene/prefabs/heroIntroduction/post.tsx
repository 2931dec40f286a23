import { color, font, IconButton, Image, Tag, Text, TextButton } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/** Who has posted something, when, and how many like it; for a `PostRow`. */
export const PostHead = ({ width = 700, lan, ...props }: NodeProps & { lan?: string }): Piece => (
  <node {...props} width={width} height={44}>
    <Text name="_nickname" lan={lan} bold tint={color.accent} align="left" x={-width / 2} width={240} />
    <Tag name="_hot" lan="" label="_labHot" tint={color.gold} width={60} height={24} x={-width / 2 + 280} />
    <Text name="_time" size={font.tiny} tint={color.soft} align="right" x={width / 2 - 130} width={120} />
    <IconButton name="_btnLike" icon="iconLike" width={38} height={38} x={width / 2 - 92} />
    <Text name="_likes" size={font.small} align="left" x={width / 2 - 64} width={64} />
  </node>
);

/** Stands in a board while nobody has posted anything. */
export const Nothing = (): Piece => (
  <node name="_tip" width={400} height={120} y={30}>
    <Image path="kit/iconNews" tint={color.line} width={56} height={56} y={26} />
    <Text lan="heroIntroduction_noPosts" tint={color.soft} y={-30} width={400} />
  </node>
);

/** The way back to the list of line-ups. */
export const ReturnButton = (props: NodeProps): Piece => (
  <TextButton name="_btnReturn" lan="heroIntroduction_return" width={170} height={52} {...props} />
);
