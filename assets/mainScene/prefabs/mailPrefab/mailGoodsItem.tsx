import { Claimed, ItemIcon } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { mailGoodsItem } from '@/social/mail/mailGoodsItem';

export const MailGoods = (props: NodeProps): Piece => (
  <node width={100} height={100} {...props} is={mailGoodsItem}>
    <ItemIcon />
    <Claimed name="_img_common_mask" />
  </node>
);

export default <MailGoods name="mailGoodsItem" />;
