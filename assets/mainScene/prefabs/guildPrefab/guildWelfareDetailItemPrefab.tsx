/*
 * Draws one member's claim from a welfare gift: who took it, the position, and the item with its
 * amount.
 */
import { Frame, font, Head, Text } from '@kit';
import { Sprite } from '@/engine';
import { guildWelfareDetailItemPrefab } from '@/guild/welfare/guildWelfareDetailItemPrefab';

/**
 * Also sets the width of the claims list in guildWelfareDetailPrefab.
 */
export const WIDTH = 520;
/**
 * Parts are placed from the left edge, -260. The amount starts at 164 and ends at 254, 6 short of
 * the right edge.
 */
const LEFT = -WIDTH / 2;

export default (
  <node name="guildWelfareDetailItemPrefab" width={WIDTH} height={62} is={guildWelfareDetailItemPrefab}>
    <Frame name="_infoBG" look="row" width={WIDTH} height={62} />
    <Head x={LEFT + 40} scaleX={0.52} scaleY={0.52} />
    <Text name="_memberName" bold align="left" x={LEFT + 80} width={170} />
    <Text name="_profession" lan="" size={font.small} align="left" x={LEFT + 262} width={100} />
    <node name="_itemIcon" width={40} height={40} x={LEFT + 396}>
      <Sprite />
    </node>
    <Text name="_itemNum" bold align="left" x={LEFT + 424} width={90} />
  </node>
);
