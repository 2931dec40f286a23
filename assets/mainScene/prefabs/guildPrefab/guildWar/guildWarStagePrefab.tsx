import { Sprite } from '@/engine';

/** A day of the season. */
export default (
  <node name="guildWarStagePrefab" width={64} height={64}>
    <node name="sp" width={60} height={60}>
      <Sprite />
    </node>
  </node>
);
