/*
 * Builds one cell of the password, a sprite still without a picture.
 */
import { Sprite } from '@/engine';

export default (
  <node name="dpLinePWPrefab" width={38} height={38}>
    <node name="sp" width={38} height={38}>
      <Sprite />
    </node>
  </node>
);
