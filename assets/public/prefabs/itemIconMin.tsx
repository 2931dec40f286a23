import { itemIconMin } from '@/bag/itemIconMin';
import { Sprite } from '@/engine';

export default (
  <node name="itemIconMin" width={50} height={50} is={itemIconMin}>
    <node name="_icon" width={50} height={50}>
      <Sprite />
    </node>
  </node>
);
