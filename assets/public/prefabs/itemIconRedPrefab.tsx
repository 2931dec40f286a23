import { Claimed, Image, ItemIcon } from '@kit';
import { itemIconRedPrefab } from '@/bag/itemIconRedPrefab';

export default (
  <node name="itemIconRedPrefab" width={100} height={100} is={itemIconRedPrefab}>
    <ItemIcon />
    <Claimed name="_complete" />
    <node name="_img_gou" width={100} height={100}>
      <Image path="kit/dot" width={24} height={24} x={42} y={42} />
    </node>
  </node>
);
