import { Skeleton } from '@/engine';
import { itemIconSpecialPrefab } from '@/player/bag/itemIconSpecialPrefab';

export default (
  <node name="itemIconSpecialPrefab" width={100} height={100} is={itemIconSpecialPrefab}>
    <node name="_spine" scaleX={0.55} scaleY={0.55}>
      <Skeleton path="spine/uiSpine/itemIconSpecial" />
    </node>
  </node>
);
