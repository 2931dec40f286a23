/*
 * Draws one row of VIP rights, shared by the VIP page and the upgrade dialog.
 */
import { color, font, Image, Tag, Text } from '@kit';
import { vipInfoItem } from '@/economy/vip/vipInfoItem';
import type { NodeProps, Piece } from '@/engine';

/**
 * Lists spread this for width and row step, then must set their own height after it, or they would
 * be one row high.
 */
export const RIGHT = { width: 440, height: 40, space: 42 };

/**
 * Props come before size and component, so a caller can rename or move the row but not resize it.
 * Both icons sit at x -204; _imgUp is the down arrow turned by 180 degrees.
 */
export const VipRightRow = (props: NodeProps): Piece => (
  <node name="vipInfoItem" {...props} width={RIGHT.width} height={RIGHT.height} is={vipInfoItem}>
    <Image name="_imgPlain" path="kit/iconStar" tint={color.accent} width={18} height={18} x={-204} />
    <Image name="_imgUp" path="kit/iconDown" tint={color.good} width={20} height={20} x={-204} angle={180} />
    <Text name="_labText" lan="" size={font.small} tint={color.white} align="left" x={-184} width={320} />
    <Tag name="_new" lan="recharge_new" tint={color.gold} width={52} height={22} x={186} />
  </node>
);

/**
 * Without props the row keeps the name vipInfoItem.
 */
export default <VipRightRow />;
