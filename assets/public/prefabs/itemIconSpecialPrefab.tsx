import { Skeleton } from '@/engine';
import { itemIconSpecialPrefab } from '@/player/bag/itemIconSpecialPrefab';

export default (
  <node name="itemIconSpecialPrefab" width={100} height={100} is={itemIconSpecialPrefab}>
    <node name="_spine">
      <Skeleton path="spine/uiSpine/itemIconSpecial" />
    </node>
  </node>
);
