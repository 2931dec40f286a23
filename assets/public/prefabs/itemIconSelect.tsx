import { color, Frame, ItemIcon } from '@kit';
import { itemIconSelect } from '@/bag/itemIconSelect';

export default (
  <node name="itemIconSelect" width={108} height={108} is={itemIconSelect}>
    <ItemIcon />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={108} height={108} />
    <node name="_nodeClick" width={100} height={100} />
  </node>
);
