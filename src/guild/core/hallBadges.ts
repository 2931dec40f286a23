import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';

/** What each entry of the hall has to say, and when; the most urgent comes first. */
const BADGES = {
  build: [
    [Red.GuildActiveBox, '7_guild201'],
    [Red.GuildBuildDonate, '7_guild56'],
    [Red.Guild, '7_guild8'],
  ],
  welfare: [
    [Red.GuildGifts, '7_guild7'],
    [Red.GuildSendLuchetGifts, '7_guild27'],
  ],
  boss: [[Red.GuildBossChallenge, '7_guild55']],
  war: [
    [Red.GuildNewWarChallenge, '7_guild55'],
    [Red.GuildNewWarReward, '7_guild201'],
  ],
  seasonWar: [
    [Red.GuildWarSignUp, '7_guild99'],
    [Red.GuildWar, '7_guild8'],
    [Red.GuildWaring, '7_guild86'],
    [Red.GuildWarTask, '7_guild201'],
  ],
  interior: [
    [Red.GuildInteriorUpLevel, '7_guild202'],
    [Red.GuildInterior, '7_guild201'],
    [Red.GuildInteriorGo, '7_guild203'],
  ],
  adventure: [
    [Red.GuildAdventureBox, '9_guild_61'],
    [Red.GuildAdventureChallenge, '9_guild_62'],
  ],
} satisfies Record<string, readonly (readonly [type: Red, label: string])[]>;

export type HallEntry = keyof typeof BADGES;
export const HALL_ENTRIES = Object.keys(BADGES) as HallEntry[];

/** What the entry's badge has to follow. */
export const hallReds = (entry: HallEntry): Red[] => BADGES[entry].map(([type]) => type);

/** The text key on the entry's badge; nothing if nothing waits there. */
export const hallBadge = (entry: HallEntry): string | undefined =>
  BADGES[entry].find(([type]) => ReminderProxy.getReminderCount(type) > 0)?.[1];
