import type { GuildLogEntry } from '@/guild/core/guildHelper';
import { DAY, HOUR, MINUTE } from '../../durations';
import { feature } from '../../feature';
import { forMembers } from '../../members';
import { forever, keptFor } from '../../periods';
import type { Player } from '../../player';
import { OWN } from './guild';

/*
 * What has happened in the player's guild.
 */

const LOG = {
  1: ['{0} 加入了公会', '{0} has joined the guild'],
  2: ['{0} 离开了公会', '{0} has left the guild'],
  3: ['{0} 成为了新任会长', '{0} is the new master'],
  4: ['{0} 将 {1} 移出了公会', '{0} has expelled {1}'],
  5: ['{0} 将 {1} 任命为{2}（原{3}）', '{0} has made {1} {2}, formerly {3}'],
  6: ['公会由“{0}”更名为“{1}”', 'The guild “{0}” is now called “{1}”'],
} as const;

/** What the sample player's guild has seen before. */
const begun = (): GuildLogEntry[] => {
  const now = Date.now();
  return [
    { type: 1, createTime: now - 25 * MINUTE, data: { nickname: '白昼' } },
    {
      type: 5,
      createTime: now - 3 * HOUR,
      data: { nickname: '北落师门', changeNickname: 'Cobalt', nowPosition: 3, position: 4 },
    },
    { type: 4, createTime: now - 20 * HOUR, data: { operationNickName: '北落师门', kickNickname: '流星' } },
    {
      type: 5,
      createTime: now - 30 * HOUR,
      data: { nickname: '北落师门', changeNickname: '疾风骑士', nowPosition: 2, position: 3 },
    },
    { type: 2, createTime: now - 2 * DAY, data: { nickname: 'Tamsin' } },
    { type: 6, createTime: now - 6 * DAY, data: { oldNickName: '曙光小队', newNickname: '曙光先遣队' } },
  ];
};

/** By their guilds. */
const logs = keptFor(forever, () => new Map<unknown, GuildLogEntry[]>());

function logOf(player: Player): GuildLogEntry[] {
  const { guildId } = player.data.userData;
  const entries = logs(player).get(guildId) ?? (guildId === OWN ? begun() : []);
  logs(player).set(guildId, entries);
  return entries;
}

export function note(player: Player, type: keyof typeof LOG, data: GuildLogEntry['data']): void {
  logOf(player).unshift({ type, createTime: Date.now(), data });
}

export default feature({
  /** What it tells of was before the player came, whenever he looks. */
  entered: (player) => void logOf(player),

  routes: forMembers({
    'game.guildHandler.getGuildLog': (player) => ({ guildLog: logOf(player) }),
  }),

  tables: { guildLog: Object.keys(LOG).map((id) => ({ id: Number(id), text: `guildLog_${id}` })) },

  texts: Object.fromEntries(Object.entries(LOG).map(([id, text]) => [`guildLog_${id}`, text])),
});
