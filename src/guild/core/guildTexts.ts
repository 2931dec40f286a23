/*
 * Checks what players type for their guild: a bad name is refused with a reason, while a notice is
 * masked and kept. How strictly contacts are masked depends on the player's VIP level.
 */
import { EmojTool } from '@/core/EmojTool';
import '@/core/SensitiveWordFilter';
import { Invoke } from '@/core/services';
import { isPlainName } from '@/player/nameRules';
import { withoutContacts } from '@/player/withoutContacts';
import { guildSetting } from './guildSettings';

declare module './guildSettings' {
  interface GuildSettings {
    /** Han characters count two. */
    guild_name_length_min: readonly [number];
    guild_name_length_max: readonly [number];
  }
}

/**
 * Goes by UTF-16 units, so an emoji outside the basic plane counts four: two units of two.
 */
const widthOf = (text: string): number =>
  Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)).reduce(
    (sum, code) => sum + (code > 0xff ? 2 : 1),
    0,
  );

/** The name as a guild can have it, or the text that says why it can't. */
export function guildName(typed: string): { name: string } | { refusal: string; params?: number[] } {
  if (!typed) return { refusal: '4_guild34' };
  const [min] = guildSetting('guild_name_length_min');
  const [max] = guildSetting('guild_name_length_max');
  if (widthOf(typed) < min || widthOf(typed) > max) return { refusal: '4_guild97', params: [min, max] };
  // The width was that of the typed text, emoji included. Callers must use the returned name,
  // which can be shorter.
  const name = EmojTool.deleteEmoticon(typed);
  if (Invoke.SensitiveWordFilter.containsBadWords(name)) return { refusal: '6_guild_10001' };
  return isPlainName(name) ? { name } : { refusal: '6_creatorole_10002' };
}

/** A notice without banned words and advertisements. */
export const guildNotice = (text: string): string =>
  withoutContacts(Invoke.SensitiveWordFilter.replaceSensitiveWord(text), Invoke.userData.getVip().vip);
