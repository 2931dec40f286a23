/*
 * Shows the welfare records as a narrow framed list of small texts. It is used as a prefab and as
 * a column of the welfare dialog.
 */
import { color, Frame, font, List, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { guildWelfareRecordPrefab } from '@/guild/welfare/guildWelfareRecordPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const WIDTH = 316;

/**
 * The general ScrollViewEItem drives the entry. Text that outgrows the 48 of height is cut, not
 * let into the next entry, which follows at 56.
 */
const Entry = (
  <node width={WIDTH} height={52} is={ScrollViewEItem}>
    <Text
      name="_label"
      lan=""
      size={font.tiny}
      align="left"
      verticalAlign="top"
      overflow="clamp"
      x={-WIDTH / 2}
      width={WIDTH}
      height={48}
    />
  </node>
);

/**
 * The 28 added to the width leaves 14 of frame on both sides of the list.
 */
export const Records = (props: NodeProps): Piece => (
  <Frame look="row" {...props} width={WIDTH + 28} height={440} is={guildWelfareRecordPrefab}>
    <Text lan="welfare_records" size={font.small} tint={color.soft} y={200} width={WIDTH} />
    <List name="_recordScrollview" width={WIDTH} height={380} space={56} y={-16} cell={Entry} />
  </Frame>
);

export default <Records name="guildWelfareRecordPrefab" />;
