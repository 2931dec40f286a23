/*
 * Builds a bubble with a scrolling list of short text lines, exported both as a component to embed
 * in a dialog and as a piece of its own.
 */
import { Frame, font, List, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { guildAdventureRecordTipPrefab } from '@/guild/adventure/guildAdventureRecordTipPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const WIDTH = 400;

/**
 * The row is as high as the list's spacing, 34, so lines follow each other without a gap.
 */
const Fight = (
  <node width={WIDTH} height={34} is={ScrollViewEItem}>
    <Text name="desc" lan="" size={font.small} align="left" x={-WIDTH / 2} width={WIDTH} />
  </node>
);

/**
 * The props are spread before the size and the component, so a caller can name and place the
 * bubble but cannot resize it.
 */
export const FightsTip = (props: NodeProps): Piece => (
  <Frame look="bubble" border={16} {...props} width={WIDTH + 40} height={190} is={guildAdventureRecordTipPrefab}>
    <List name="_scrollviewRecord" width={WIDTH} height={162} space={34} cell={Fight} />
  </Frame>
);

export default <FightsTip name="guildAdventureRecordTipPrefab" />;
