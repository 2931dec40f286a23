import { plainText } from './markup';

/** What a label must offer to be cut to a width. */
export interface TextLabel {
  string: string;
  fontSize: number;
}

const ALPHABET = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Texts by display width (wide characters count double), names between cases, and small random helpers. */
export class CharTool {
  /** hero_star_up → heroStarUp */
  static changeSmallHump(text: string): string {
    return text.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase());
  }

  /** hero_star → HeroStar */
  static changeBigHump(text: string): string {
    return CharTool.changeSmallHump(`_${text}`);
  }

  static replace(text: string, pattern: string | RegExp, replacement: string): string {
    return text.replace(new RegExp(pattern, 'gm'), replacement);
  }

  /** The display width in half-width characters. */
  static strlen(text: string): number {
    let width = 0;
    for (let i = 0; i < text.length; i++) width += CharTool.isZh(text.charCodeAt(i)) ? 2 : 1;
    return width;
  }

  /** Whether a UTF-16 unit is as wide as two letters. */
  static isZh(code: number): boolean {
    return !((code >= 1 && code <= 126) || (code >= 65376 && code <= 65439));
  }

  static hasZh(text: string): boolean {
    return /[\u4e00-\u9fa5]/.test(text);
  }

  /** Cuts the label's text to a width in layout units. Text that stands within one pair of tags keeps them. */
  static ssat(label: TextLabel, width: number, suffix = '...'): void {
    const plain = plainText(label.string);
    const end = overflow(plain, width, label.fontSize);
    if (end) label.string = label.string.replace(plain, () => plain.slice(0, end.start) + suffix);
  }

  /** The text cut to a width; it may reach one character further than `ssat` does. */
  static ssatString(text: string, width: number, fontSize: number, suffix = '...'): string {
    const end = overflow(text, width, fontSize);
    return end ? text.slice(0, end.end) + suffix : text;
  }

  static ssatStringNum(text: string, count: number, suffix = '...'): string {
    const plain = plainText(text);
    return plain.length > count ? head(plain, count) + suffix : plain;
  }

  /** The text in lines of `perLine` characters, cut after `max` characters. */
  static ssatStringNewLine(text: string, perLine: number, max = 60, suffix = ''): string {
    const plain = plainText(text);
    if (plain.length <= perLine) return plain;
    const lines = plain.match(new RegExp(`.{1,${perLine}}`, 'gsu'))!.join('\n');
    return (plain.length > max ? `${head(lines + suffix, max)}...` : lines) + suffix;
  }

  static randomString(length: number): string {
    return Array.from({ length }, () => ALPHABET[Math.round(Math.random() * (ALPHABET.length - 1))]).join('');
  }

  /** Equality of two records, by their JSON (where the order of keys counts) or value by value. */
  static compareObject(a: unknown, b: unknown, byText = true): boolean {
    return byText ? JSON.stringify(a) === JSON.stringify(b) : sameRecord(a, b);
  }

  static isEmptyObject(record: object): boolean {
    return Reflect.ownKeys(record).length === 0;
  }

  /** A random whole number from `min` to `max`, both included. */
  static selectFrom(min: number, max: number): number {
    return Math.floor(Math.random() * (max - min + 1) + min);
  }

  static pad(value: number | string, width: number): string {
    return String(value).padStart(width, '0');
  }
}

/** The character at which a text that is too wide leaves its budget; nothing when the text fits. */
function overflow(text: string, width: number, fontSize: number): { start: number; end: number } | undefined {
  const limit = Math.floor(width / (fontSize / 2));
  if (CharTool.strlen(text) <= limit) return;
  let start = 0;
  let total = 0;
  for (const character of text) {
    total += CharTool.strlen(character);
    const end = start + character.length;
    if (total >= limit - 2) return { start, end };
    start = end;
  }
}

/** The first characters, without half a surrogate pair at the end. */
const head = (text: string, count: number): string => text.slice(0, count).replace(/[\ud800-\udbff]$/, '');

function sameRecord(a: unknown, b: unknown): boolean {
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return a === b;
  const keys = Object.getOwnPropertyNames(a);
  if (keys.length !== Object.getOwnPropertyNames(b).length) return false;
  return keys.every((key) => sameRecord(a[key as never], b[key as never]));
}
