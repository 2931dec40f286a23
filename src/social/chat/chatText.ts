import { Invoke } from '@/core/services';
import { withoutContacts } from '@/player/withoutContacts';

const MARKUP = /<([^>]+)>.*?<\/\1>/g;

/** What is sent of a text that the player has typed. */
export const chatText = (typed: string, vip: number): string =>
  Invoke.SensitiveWordFilter.replaceSensitiveWord(withoutContacts(typed.replace(MARKUP, ''), vip));
