/*
 * Draws a selectable hero icon; the selection frame starts inactive, so a fresh item looks
 * unselected.
 */
import { color, Frame, ItemIcon } from '@kit';
import { recommendedHeroItem } from '@/formation/recommended/recommendedHeroItem';

export default (
  <node name="recommendedHeroItem" width={108} height={108} is={recommendedHeroItem}>
    <ItemIcon />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={108} height={108} active={false} />
  </node>
);
