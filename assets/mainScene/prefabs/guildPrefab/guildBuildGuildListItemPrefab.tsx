/*
 * Extends the common guild row with a button that asks for details.
 */
import { GuildRow, TextButton } from '@kit';
import { guildBuildGuildListItemPrefab } from '@/guild/core/guildBuildGuildListItemPrefab';

export const WIDTH = 580;

/**
 * The button ends at 206 + 66 = 272, which leaves 18 to the right edge.
 */
export default (
  <GuildRow name="guildBuildGuildListItemPrefab" width={WIDTH} is={guildBuildGuildListItemPrefab}>
    <TextButton name="_btnInfo" lan="guild_info" width={132} height={48} x={206} />
  </GuildRow>
);
