import { Sprite } from '@/engine';
import { itemIconMin } from '@/player/bag/itemIconMin';

export default (
  <node name="itemIconMin" width={50} height={50} is={itemIconMin}>
    <node name="_icon" width={50} height={50}>
      <Sprite />
    </node>
  </node>
);
