/*
 * Lays out the compact podium row, with the rank number at the left, then a bust and four short
 * lines of text.
 */
import { color, Frame, font, Text } from '@kit';
import { combatRankSmallItemPrefab } from '@/activities/general/combatRank/combatRankPodium';
import { Sprite } from '@/engine';

/**
 * Bust and texts sit under `_info`, so they can be shown or hidden as one, while `_level` stays
 * outside because it covers the same area. The four lines run from y 32 to -36 inside a height of
 * 110.
 */
export default (
  <Frame name="combatRankSmallItemPrefab" look="row" width={300} height={110} is={combatRankSmallItemPrefab}>
    <Text name="_labRank" size={font.title} bold x={-124} width={44} />
    <Text name="_level" lan="4_activity8" tint={color.soft} x={40} width={180} />
    <node name="_info">
      <node name="_bust" width={84} height={84} x={-58}>
        <Sprite />
      </node>
      <Text name="_labName" bold align="left" x={-8} y={32} width={150} />
      <Text name="_labServer" lan="" size={font.tiny} tint={color.soft} align="left" x={-8} y={8} width={150} />
      <Text name="_labCaption" lan="" size={font.tiny} tint={color.soft} align="left" x={-8} y={-14} width={150} />
      <Text name="_labScore" size={font.small} tint={color.gold} align="left" x={-8} y={-36} width={150} />
    </node>
  </Frame>
);
