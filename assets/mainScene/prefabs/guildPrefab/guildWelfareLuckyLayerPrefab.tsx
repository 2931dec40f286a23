/*
 * Shows gifts in a grid of four columns, with a notice for when there are none. It serves as a
 * prefab and as a layer of the welfare dialog.
 */
import { color, font, List, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { guildWelfareLuckyLayerPrefab } from '@/guild/welfare/guildWelfareLuckyLayerPrefab';
import guildWelfareItemPrefab, { GIFT } from './guildWelfareItemPrefab';

/**
 * Four cards of 150 with 10 more for each give 640, the same width as the packs in
 * guildWelfarePrefab.
 */
const WIDTH = 4 * (GIFT.width + 10);

export const Gifts = (props: NodeProps): Piece => (
  <node {...props} width={WIDTH} height={440} is={guildWelfareLuckyLayerPrefab}>
    <List name="_gifts" columns={4} width={WIDTH} height={440} space={GIFT.height + 12} cell={guildWelfareItemPrefab} />
    <Text name="_noTIps" lan="welfare_none" size={font.head} tint={color.soft} />
  </node>
);

export default <Gifts name="guildWelfareLuckyLayerPrefab" />;
