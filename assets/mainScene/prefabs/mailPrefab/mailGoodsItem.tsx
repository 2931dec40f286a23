/*
 * Builds the icon of one mail reward with the claimed mark over it.
 */
import { Claimed, ItemIcon } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { mailGoodsItem } from '@/social/mail/mailGoodsItem';

/**
 * The mark is scaled against a base size of 100, so a size of 68 gives 0.68. `width` and `height`
 * follow the spread and win over passed ones.
 */
export const MailGoods = ({ size = 100, ...props }: NodeProps & { size?: number }): Piece => (
  <node {...props} width={size} height={size} is={mailGoodsItem}>
    <ItemIcon size={size} />
    <Claimed name="_img_common_mask" scaleX={size / 100} scaleY={size / 100} />
  </node>
);

export default <MailGoods name="mailGoodsItem" />;
