const UNUSUAL = /[^a-zA-Z0-9\u4e00-\u9fa5@[\]]/gu;
const NUMERALS = /[一二三四五六七八九壹贰叁肆伍陆柒捌玖]/g;
/** From this VIP level on, players are trusted. */
const TRUSTED = 3;

const maskBeyond = (text: string, letters: RegExp, allowed: number): string =>
  (text.match(letters)?.length ?? 0) > allowed ? text.replace(letters, '~') : text;

/** Leaves players of a low VIP level no room for addresses and account numbers: those are mostly advertisements. */
export function withoutContacts(text: string, vip: number): string {
  if (vip >= TRUSTED) return text;
  const usual = text.replace(UNUSUAL, '~').replace(NUMERALS, '~');
  return maskBeyond(maskBeyond(usual, /\d/g, 4), /[a-z]/gi, 3);
}
