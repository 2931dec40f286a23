/*
 * A small dialog with a line of text above the list of items in the gift.
 */
import { color, Dialog, ItemList, Text } from '@kit';
import { getCreateRoleGift } from '@/bag/getCreateRoleGift';

export default (
  <Dialog title="getCreateRoleGift_title" width={640} height={300} is={getCreateRoleGift}>
    <Text lan="getCreateRoleGift_text" tint={color.soft} y={56} width={560} />
    <ItemList y={-36} size={96} />
  </Dialog>
);
