/*
 * Extends the common guild row with a button to apply and a red label for a limit.
 */
import { color, font, GuildRow, Text, TextButton } from '@kit';
import { guildListItemPrefab } from '@/guild/core/guildListItemPrefab';

export const WIDTH = 560;

/**
 * The two share the centre 198, so the label can replace the button when applying is not possible.
 */
export default (
  <GuildRow name="guildListItemPrefab" width={WIDTH} is={guildListItemPrefab}>
    <TextButton name="_btnApply" lan="guild_apply" kind="main" width={132} height={48} x={198} />
    <Text name="_labLimit" size={font.small} tint={color.bad} x={198} width={140} />
  </GuildRow>
);
