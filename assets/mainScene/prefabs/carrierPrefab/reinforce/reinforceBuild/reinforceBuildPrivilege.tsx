/*
 * Builds the privilege dialog: a text, the items it holds, a wish slot on the right, and buttons
 * to pay or to choose the wish.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, ItemList, Text, TextButton } from '@kit';
import { reinforceBuildPrivilege } from '@/economy/draws/reinforce/reinforceBuildPrivilege';

/**
 * _emptyBg, _heroBg and _itemIconPrefabP are stacked at the same spot and size, as alternative
 * contents of the wish slot. _btnPay spans x -130 to 130 and so reaches into both _layoutTime,
 * which ends at -40, and _btnWish, which begins at 90; they need to be shown in turn.
 */
export default (
  <Dialog title="reinforce_privilege" width={760} height={480} is={reinforceBuildPrivilege}>
    <Text name="_labText" lan="" tint={color.soft} overflow="resizeHeight" y={126} width={660} />
    <Text lan="reinforce_holds" size={font.small} bold tint={color.gold} x={-190} y={56} width={280} />
    <ItemList name="_scrollview" columns={4} lines={1} size={84} x={-190} y={-16} />
    <node name="_imgWishBg" width={240} height={150} x={190} y={-4}>
      <Text lan="reinforce_wish" size={font.small} bold tint={color.gold} y={60} width={230} />
      <Frame name="_emptyBg" look="row" width={96} height={96} y={-12}>
        <Image path="kit/iconPlus" tint={color.soft} width={36} height={36} />
      </Frame>
      <node name="_heroBg" width={96} height={96} y={-12} />
      <ItemIcon name="_itemIconPrefabP" size={96} y={-12} />
    </node>
    <node name="_layoutTime" width={300} height={30} x={-190} y={-180}>
      <Text name="_labTime" lan="" size={font.small} tint={color.soft} width={300} />
    </node>
    <TextButton name="_btnPay" label="_labPay" lan="" kind="main" width={260} height={60} y={-170} />
    <TextButton name="_btnWish" lan="reinforce_choose" kind="main" width={200} height={54} x={190} y={-176} />
  </Dialog>
);
