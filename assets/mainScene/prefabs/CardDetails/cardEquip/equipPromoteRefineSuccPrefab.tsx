/*
 * Builds the full-screen result of a refinement: the piece before and after with its stars, the
 * gains, and a hint on closing. Band, title, stars and gains carry their own `UIOpacity`, so they
 * can fade one by one, children included.
 */
import { Backdrop, color, Fill, Frame, font, Image, ItemIcon, Text } from '@kit';
import { BlockInput, Skeleton, UIOpacity } from '@/engine';
import { equipPromoteRefineSuccPrefab } from '@/units/gear/promote/equipPromoteRefineSuccPrefab';
import { RefineGains, RefineStars } from './parts';

/**
 * The backdrop blocks input so that touches don't reach the screen below. The second star row
 * needs its own name, `_img_nextStar`, or both rows would hold nodes called `_img_star1` to
 * `_img_star5`. Both rows share the x of their icons, -150 and 150.
 */
export default (
  <node width={1280} height={720} is={equipPromoteRefineSuccPrefab}>
    <Fill />
    <Backdrop name="_node_mask">
      <BlockInput />
    </Backdrop>
    <node name="_bg">
      <UIOpacity />
      <Frame look="band" border={0} width={1280} height={470} y={-20} />
    </node>
    <node name="_spine" y={236}>
      <Skeleton path="spine/uiSpine/0025_jl_cg" />
    </node>
    <node name="_title" y={236}>
      <UIOpacity />
      <Text lan="equipPromote_refined" size={44} bold tint={color.gold} />
    </node>
    <node name="_stars" y={120}>
      <UIOpacity />
      <ItemIcon name="_itemIconPrefab_old" x={-150} />
      <ItemIcon name="_itemIconPrefab_next" x={150} />
      <Image path="kit/iconNext" tint={color.good} width={44} height={44} />
      <RefineStars x={-150} y={-68} size={22} />
      <RefineStars name="_img_nextStar" x={150} y={-68} size={22} />
    </node>
    <node name="_content" y={-66}>
      <UIOpacity />
      <RefineGains />
    </node>
    <Text lan="getItems_close" size={font.small} tint={color.soft} y={-300} />
  </node>
);
