import { Invoke } from '@/core/services';

const MARKUP = /<([^>]+)>.*?<\/\1>/g;
const UNUSUAL = /[^a-zA-Z0-9\u4e00-\u9fa5@[\]]/gu;
const NUMERALS = /[一二三四五六七八九壹贰叁肆伍陆柒捌玖]/g;
/** From this VIP level on, players are trusted. */
const TRUSTED = 3;

const maskBeyond = (text: string, letters: RegExp, allowed: number): string =>
  (text.match(letters)?.length ?? 0) > allowed ? text.replace(letters, '~') : text;

/** Leaves no room for addresses and account numbers. */
function withoutContacts(text: string): string {
  const usual = text.replace(UNUSUAL, '~').replace(NUMERALS, '~');
  return maskBeyond(maskBeyond(usual, /\d/g, 4), /[a-z]/gi, 3);
}

/** What is sent of a text that the player has typed. */
export function chatText(typed: string, vip: number): string {
  const text = typed.replace(MARKUP, '');
  return Invoke.SensitiveWordFilter.replaceSensitiveWord(vip < TRUSTED ? withoutContacts(text) : text);
}
