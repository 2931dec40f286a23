/*
 * Draws a selectable research item. The selection frame comes last, so it stays visible over the
 * dark cover of a locked one.
 */
import { color, Frame, Image, ItemIcon } from '@kit';
import { reserchTypePrefab } from '@/units/research/reserchTypePrefab';

const SIZE = { width: 92, height: 92 };

export default (
  <node name="reserchTypePrefab" {...SIZE} is={reserchTypePrefab}>
    <ItemIcon size={82} />
    <Image name="_common_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} width={80} height={80}>
      <Image path="kit/iconLock" tint={color.soft} width={30} height={30} />
    </Image>
    <Frame name="_select" look="select" tint={color.accent} {...SIZE} />
  </node>
);
