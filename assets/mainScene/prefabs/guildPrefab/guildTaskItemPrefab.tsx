/*
 * Lays out one guild task row: type tag and name on the upper line, experience and activity on the
 * lower, and progress and action at the right.
 */
import { color, Frame, font, Tag, Text, TextButton } from '@kit';
import { guildTaskItemPrefab } from '@/guild/core/guildTaskItemPrefab';

export const WIDTH = 860;
/**
 * Shared by the daily and weekly tags, which occupy the same spot; a row should show one of them.
 */
const tag = { width: 66, height: 24, x: -396, y: 14 };

/**
 * `_btnGo` and `_labDone` also share a place, both 104 wide at x 360, so they are alternatives.
 */
export default (
  <Frame name="guildTaskItemPrefab" look="row" width={WIDTH} height={68} is={guildTaskItemPrefab}>
    <Tag name="_daily" lan="guild_daily" tint={color.accent} {...tag} />
    <Tag name="_weekly" lan="guild_weekly" tint={color.gold} {...tag} />
    <Text name="_labName" size={font.small} bold align="left" x={-352} y={14} width={410} />
    <Text lan="guild_exp" size={font.tiny} tint={color.soft} align="left" x={-420} y={-16} />
    <Text name="_labExp" size={font.tiny} tint={color.gold} align="left" x={-376} y={-16} width={56} />
    <Text lan="guild_activePoints" size={font.tiny} tint={color.soft} align="left" x={-300} y={-16} />
    <Text name="_labActive" size={font.tiny} tint={color.gold} align="left" x={-232} y={-16} width={56} />
    <Text name="_labCount" size={font.small} x={250} width={90} />
    <TextButton name="_btnGo" lan="guild_go" width={104} height={44} x={360} />
    <Text name="_labDone" lan="guild_done" size={font.small} tint={color.good} x={360} width={104} />
  </Frame>
);
