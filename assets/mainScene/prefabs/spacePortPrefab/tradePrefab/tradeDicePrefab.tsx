/*
 * A 68 by 68 node whose _sp sprite starts without a picture.
 */
import { Sprite } from '@/engine';

export default (
  <node width={68} height={68}>
    <node name="_sp" width={68} height={68}>
      <Sprite />
    </node>
  </node>
);
