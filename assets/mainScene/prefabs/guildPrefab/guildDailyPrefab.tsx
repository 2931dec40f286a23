/*
 * Shows the guild's log in a dialog as a scrolling list of entries, each a text with its time.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { guildDailyPrefab } from '@/guild/core/guildDailyPrefab';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

const WIDTH = 700;

/**
 * The text runs from -334 to 206 and the time from 224 to 334, so a long entry stops 18 before the
 * time.
 */
const Entry = (
  <Frame look="row" width={WIDTH} height={54} is={ScrollViewEItem}>
    <Text name="_labText" size={font.small} align="left" x={-WIDTH / 2 + 16} width={540} />
    <Text name="_labTime" size={font.tiny} tint={color.soft} align="right" x={WIDTH / 2 - 16} width={110} />
  </Frame>
);

export default (
  <Dialog title="guild_log" width={780} height={540} is={guildDailyPrefab}>
    <List name="_log" width={WIDTH} height={416} space={62} y={-32} cell={Entry} />
  </Dialog>
);
