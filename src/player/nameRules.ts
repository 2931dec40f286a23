import '@/core/SensitiveWordFilter';
import { Invoke } from '@/core/services';

const PLAIN = /^[\u4e00-\u9fa5·a-zA-Z0-9]+$/;

/** Whether a name has only Han characters, letters, digits and middle dots. */
export const isPlainName = (name: string): boolean => PLAIN.test(name);

/** The text that says why a player's name for something can't be taken; nothing if it can. */
export function refusalOfName(name: string): string | null {
  if (Invoke.SensitiveWordFilter.containsBadWords(name)) return '6_creatorole_10001';
  return isPlainName(name) ? null : '6_creatorole_10002';
}
