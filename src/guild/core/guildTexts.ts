import { EmojTool } from '@/core/EmojTool';
import '@/core/SensitiveWordFilter';
import { Invoke } from '@/core/services';
import { isPlainName } from '@/player/nameRules';
import { guildSetting } from './guildSettings';

declare module './guildSettings' {
  interface GuildSettings {
    /** Han characters count two. */
    guild_name_length_min: readonly [number];
    guild_name_length_max: readonly [number];
  }
}

const NUMERALS = /[一二三四五六七八九壹贰叁肆伍陆柒捌玖]/g;
const STRANGE = /[^a-zA-Z0-9\u4e00-\u9fa5@[\]]/g;
/** Below it, notices can't carry addresses and numbers: those are mostly advertisements. */
const TRUSTED_VIP = 3;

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
  const name = EmojTool.deleteEmoticon(typed);
  if (Invoke.SensitiveWordFilter.containsBadWords(name)) return { refusal: '6_guild_10001' };
  return isPlainName(name) ? { name } : { refusal: '6_creatorole_10002' };
}

/** A notice without banned words and, from players of a low VIP level, without anything that may be an address. */
export function guildNotice(text: string): string {
  const clean = Invoke.SensitiveWordFilter.replaceSensitiveWord(text);
  if (Invoke.userData.getVip().vip >= TRUSTED_VIP) return clean;
  const plain = clean.replace(STRANGE, '~').replace(NUMERALS, '~');
  return hideIfMany(hideIfMany(plain, /[0-9]/g, 4), /[a-zA-Z]/g, 3);
}

const hideIfMany = (text: string, what: RegExp, allowed: number): string =>
  (text.match(what)?.length ?? 0) > allowed ? text.replace(what, '~') : text;
