import { device } from '@/engine/platform/device';

/** Short forms of large amounts for labels. Chinese devices read 万, 千万 and 亿, all others K and M. */
export class CoinTool {
  /** 123456 → "123 K" */
  static carry(n: number): string {
    return inThousands(n, ' ');
  }

  /** 123456 → "123K" */
  static overLength(n: number): string {
    return inThousands(n, '');
  }

  /** 1234567 → "1234K", 12345678 → "12.34M"; below a million the number itself. */
  static carryInEn(n: number): number | string {
    if (n < 1e6) return Math.floor(n);
    return n < 1e7 ? `${fiveCharacters(n / 1e3)}K` : `${fiveCharacters(n / 1e6)}M`;
  }

  /** Experience: 123456 → "12.3万" */
  static carryExp(n: number): number | string {
    if (!isChinese()) return CoinTool.carryInEn(n);
    if (n < 1e4) return Math.floor(n);
    if (n < 1e7) return `${Math.round(n / 1e3) / 10}万`;
    return n < 1e8 ? `${Math.round(n / 1e4)}万` : `${Math.round(n / 1e7) / 10}亿`;
  }

  /** Levels: 123456 → "12.3万", 1234567 → "123万" */
  static carryLv(n: number): number | string {
    if (!isChinese()) return CoinTool.carryInEn(n);
    if (n < 1e4) return Math.floor(n);
    return n < 1e6 ? `${Math.round(n / 1e3) / 10}万` : `${Math.round(n / 1e4)}万`;
  }

  /** Three digits: 12345678 → "1.23千万" */
  static carry4(n: number): number | string {
    if (!isChinese()) return CoinTool.carryInEn(n);
    const whole = Math.floor(n);
    if (whole >= 1e7 && whole < 1e8) return `${digits(whole / 1e7, 3)}千万`;
    return inMyriads(whole, (part) => digits(part, 3));
  }

  /** Four digits: 12345678 → "1234万" */
  static carry1(n: number): number | string {
    if (!isChinese()) return CoinTool.carryInEn(n);
    return inMyriads(Math.floor(n), (part) => digits(part, 4));
  }

  /** Two decimals: 12345678 → "1234.56万" */
  static carry2(n: number): number | string {
    if (!isChinese()) return CoinTool.carryInEn(n);
    return inMyriads(Math.floor(n), (part) => decimals(part, 2));
  }

  /** Damage in thousands: 12345 → "12.34K" */
  static damage(n: number): string {
    return n < 1000 ? `${n}` : `${fiveCharacters(n / 1000)}K`;
  }

  /** 1234567 → "1,234,567" */
  static carry3(n: number): string {
    return (Math.floor(n) || 0).toString().replace(/\B(?=(\d{3})+$)/g, ',');
  }
}

const isChinese = (): boolean => device.language.startsWith('zh');

function inThousands(n: number, blank: string): string {
  if (n < 1e5) return Math.floor(n).toString();
  return n < 1e8 ? `${Math.floor(n / 1e3)}${blank}K` : `${Math.floor(n / 1e6)}${blank}M`;
}

function inMyriads(whole: number, shorten: (part: number) => string): string {
  if (whole < 1e4) return whole.toString();
  if (whole < 1e8) return `${shorten(whole / 1e4)}万`;
  return whole ? `${shorten(whole / 1e8)}亿` : '0';
}

/** Cuts the decimals, but never the whole part. */
function fiveCharacters(n: number): string {
  const text = n.toString();
  const point = text.indexOf('.');
  return point < 0 ? text : text.slice(0, point < 4 ? 5 : point);
}

/** This many digits altogether, cut instead of rounded; the whole part always stays. */
function digits(n: number, count: number): string {
  return decimals(n, Math.max(0, count - Math.floor(n).toString().length));
}

function decimals(n: number, count: number): string {
  const [whole, fraction = ''] = n.toString().split('.');
  const kept = fraction.slice(0, count).replace(/0+$/, '');
  return kept ? `${whole}.${kept}` : whole;
}
