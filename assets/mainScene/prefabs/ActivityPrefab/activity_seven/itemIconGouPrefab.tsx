import { Claimed, ItemIcon } from '@kit';
import { itemIconGouPrefab } from '@/player/bag/itemIconGouPrefab';

export default (
  <node name="itemIconGouPrefab" width={100} height={100} is={itemIconGouPrefab}>
    <ItemIcon />
    <Claimed name="_gou" />
  </node>
);
