/*
 * Decides which toasts about the guild a member gets to see: its coming end, the impeachment of
 * its master and the preview of a war. The first two pass through `once`, which remembers in local
 * storage what was told and forgets it when the time is over. The war preview goes through a
 * series of conditions instead and leaves the repetition to previewOnce.
 */
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { asToastPrefab, type ToastOptions } from '@/player/asToastPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { guildWarHelper } from '../war/guildWarHelper';
import { WarStatus } from '../war/season';
import { previewOnce } from '../war/warPreview';
import { type GuildRecord, Position } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { guildSetting, hasRight, Right } from './guildSettings';

/** Tells members what threatens their guild, once for each time that it does. */
export function showNotices(guild: GuildRecord): void {
  announceEnd(guild);
  announceImpeachment(guild);
}

/** Once until the time is over: then the next one is news again. */
function once(name: string, end: number, isNews: () => boolean, tell: () => void): void {
  // The user's id is part of the key, so accounts on one device don't silence each other.
  const key = `${Invoke.userData.getUserInfo().userId}${name}`;
  // An absent time arrives here as 0 and counts as over. If it isn't news yet, nothing is stored
  // and the next call asks again.
  if (end <= Invoke.userData.getServerTime()) StorageEx.remove(key);
  else if (!StorageEx.contains(key) && isNews()) {
    StorageEx.set(key, '1');
    tell();
  }
}

function announceEnd({ dissolutionTime = 0, exp, daily_cost }: GuildRecord): void {
  // Exp equal to the daily cost still covers it and is no news.
  once(
    '_guildDismiss',
    dissolutionTime,
    () => exp < daily_cost,
    () => {
      const left = TimeTool.getDayDifferenceByRefresh(Invoke.userData.getServerTime(), dissolutionTime);
      // With a setting of 7 and 5 days left this gives 2; with all 7 left it would be 0 and is
      // raised to 1.
      const days = Math.max(1, Math.ceil(guildSetting('guild_dismiss_time')[0] - left));
      notice('guild_dismiss_notice', [days], { size: { width: 550, height: 330 } });
    },
  );
}

function announceImpeachment({ kickWaitTime = 0, kickMap = {} }: GuildRecord): void {
  const { userId } = Invoke.userData.getUserInfo();
  // Neither the master nor those who are in kickMap already are asked.
  const hasSay = () => Invoke.guildData.getOwnPosition() !== Position.master && !(userId! in kickMap);
  once('_guildKick', kickWaitTime, hasSay, () => {
    const agree = () => {
      // By now it would be one against the next master.
      const isOver = Invoke.guildData.getData()?.kickWaitTime !== kickWaitTime;
      if (isOver) TooltipText.i18nShow('guild_impeachmentOver');
      else guildHelper.kickPresiden({}, () => TooltipText.i18nShow('4_guild70'));
    };
    const options = { size: { width: 580, height: 360 }, btnLabel: '4_guild55' };
    notice('guild_kick_master_notice', [], options, agree);
  });
}

const notice = (key: string, params: number[], options: ToastOptions, confirmed?: () => void): void =>
  asToastPrefab.show(key, params, { ...options, left: true }, confirmed);

/** Shows the officers of a guild that can go to war what is coming, once a day. */
export function previewWar(guild: GuildRecord): void {
  const status = Invoke.guildData.getGuildWarData()?.status ?? 0;
  if (status < WarStatus.signUp || !guildWarHelper.getGuildWarSeason()) return;
  const [level = 0] = guildWarHelper.getGuildWarConfigureData('gvg_unlock_guild_lv');
  const [members = 0] = guildWarHelper.getGuildWarConfigureData('gvg_unlock_guild_sum');
  if (guild.level < level || Object.keys(guild.userMap).length < members) return;
  const isIn = guild.guildGVGData?.bUnlock && Invoke.guildData.getGuildWarData()?.mapDataMap;
  // During the sign-up the conditions above are enough for an officer; in later stages the guild
  // must also be unlocked for the war and the war data must have its map.
  if (!hasRight(Invoke.guildData.getOwnPosition(), Right.previewWar) || (status > WarStatus.signUp && !isIn)) return;
  previewOnce();
}
