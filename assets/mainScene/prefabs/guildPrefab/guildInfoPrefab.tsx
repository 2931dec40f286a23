/*
 * Shows a guild in a dialog: its banner and main facts in a frame on the left, its members in a
 * list on the right. The dialog and the member rows have separate components, and both contain a
 * _labActive, so that name is unique only within its own part.
 */
import { color, Dialog, Frame, font, GuildBanner, List, PlayerRow, Text } from '@kit';
import { guildInfoItem } from '@/guild/core/guildInfoItem';
import { guildInfoPrefab } from '@/guild/core/guildInfoPrefab';

const ROW = 620;
/**
 * "as const" keeps align as the literal 'left'; as a plain string it might not fit the label's
 * type when spread.
 */
const fact = { size: font.small, align: 'left' } as const;

/**
 * The three columns follow each other closely: position ends at 88, activity runs from 98 to 222,
 * and online from 226 to 302, 8 before the edge.
 */
const Member = (
  <PlayerRow name="guildInfoItem" width={ROW} is={guildInfoItem}>
    <Text name="_labPosition" size={font.small} bold x={38} width={100} />
    <Text name="_labActive" size={font.small} tint={color.soft} x={160} width={124} />
    <Text name="_labOnline" size={font.small} x={264} width={76} />
  </PlayerRow>
);

/**
 * The recruiting text can be long, so it is aligned to the top and clamped to a box from y -80 to
 * -204, inside the frame that ends at -235. The list begins at -164, 22 to the right of the frame.
 */
export default (
  <Dialog title="guild_info" width={1020} height={600} is={guildInfoPrefab}>
    <Frame width={300} height={470} x={-336} y={-28}>
      <GuildBanner y={140} scaleX={1.2} scaleY={1.2} />
      <Text name="_labName" size={font.head} bold y={44} width={270} />
      <Text name="_labLevel" tint={color.gold} y={14} width={270} />
      <Text name="_labMembers" {...fact} x={-132} y={-24} width={264} />
      <Text name="_labActive" {...fact} x={-132} y={-52} width={264} />
      <Text
        name="_labRecruit"
        {...fact}
        tint={color.soft}
        verticalAlign="top"
        overflow="clamp"
        x={-132}
        y={-142}
        width={264}
        height={124}
      />
    </Frame>
    <List name="_members" width={ROW} height={470} space={94} x={146} y={-28} cell={Member} />
  </Dialog>
);
