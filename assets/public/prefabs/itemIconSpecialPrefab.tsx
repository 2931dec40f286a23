import { itemIconSpecialPrefab } from '@/bag/itemIconSpecialPrefab';
import { Skeleton } from '@/engine';

export default (
  <node name="itemIconSpecialPrefab" width={100} height={100} is={itemIconSpecialPrefab}>
    <node name="_spine" scaleX={0.55} scaleY={0.55}>
      <Skeleton path="spine/uiSpine/itemIconSpecial" />
    </node>
  </node>
);
