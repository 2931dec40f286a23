/*
 * Extends the common player row with an online label and the two answers to an application.
 */
import { font, PlayerRow, Text, TextButton } from '@kit';
import { guildApplyListItemPrefab } from '@/guild/core/guildApplyListItemPrefab';

/**
 * Exported so that the list can be exactly as wide as its rows.
 */
export const WIDTH = 680;

/**
 * The agree button ends at 264 + 58 = 322, 18 before the right edge, and a gap of 12 parts it from
 * refuse.
 */
export default (
  <PlayerRow name="guildApplyListItemPrefab" width={WIDTH} is={guildApplyListItemPrefab}>
    <Text name="_labOnline" size={font.small} x={24} width={70} />
    <TextButton name="_btnRefuse" lan="guild_refuse" width={116} height={46} x={136} />
    <TextButton name="_btnAgree" lan="guild_agree" kind="main" width={116} height={46} x={264} />
  </PlayerRow>
);
