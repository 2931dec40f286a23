/*
 * Lays out the large podium card: a bust with name, server and score below it, and a rank badge in
 * the corner.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { combatRankBigItemPrefab } from '@/activities/general/combatRank/combatRankPodium';
import { Sprite } from '@/engine';

/**
 * The three badges `_bgRank1` to `_bgRank3` lie on the same spot, so more than one visible at a
 * time would overlap.
 */
export default (
  <Frame name="combatRankBigItemPrefab" width={250} height={340} is={combatRankBigItemPrefab}>
    <Text name="_level" lan="4_activity8" tint={color.soft} width={220} />
    <node name="_info">
      <node name="_bust" width={200} height={200} y={40}>
        <Sprite />
      </node>
      <Text name="_labName" bold width={230} y={-84} />
      <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} width={230} y={-112} />
      <Text name="_labScore" lan="" size={font.small} tint={color.gold} width={230} y={-140} />
    </node>
    {[1, 2, 3].map((place) => (
      <Image name={`_bgRank${place}`} path={`public/rank/rank${place}`} width={64} height={64} x={-88} y={132} />
    ))}
  </Frame>
);
