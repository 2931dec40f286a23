/*
 * Puts a refuse and an agree button on the shared member row, for one applicant in the commander
 * dialog.
 */
import { TextButton } from '@kit';
import { guildWarRequstCommanderItemPrefab } from '@/guild/war/guildWarRequstCommanderPrefab';
import { WarMember } from './guildWarTeamItemPrefab';

/**
 * The list in guildWarRequstCommanderPrefab takes its width from here. At 560 the right edge is
 * 280, and the agree button ends at 212 + 55 = 267.
 */
export const WIDTH = 560;

export default (
  <WarMember name="guildWarRequstCommanderItemPrefab" width={WIDTH} is={guildWarRequstCommanderItemPrefab}>
    <TextButton name="_refuseBtn" lan="guild_refuse" width={110} height={44} x={90} />
    <TextButton name="_passBtn" lan="guild_agree" kind="main" width={110} height={44} x={212} />
  </WarMember>
);
