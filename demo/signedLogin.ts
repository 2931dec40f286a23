import { md5 } from '@/core/md5';

/** Seconds for which a signed login holds: the client sends it again whenever it has to reconnect. */
const LASTS = 86_400;

export interface SignedArgs {
  uid?: string;
  username?: string;
  time?: string;
  sign?: string;
}

export const signOf = ({ uid, username, time }: SignedArgs, key: string): string =>
  md5(`${uid}&${username}&${time}&${key}`);

/** Whether a publisher has signed a login for this account, and not too long ago. */
export function isGenuine(uid: unknown, channelArgs: unknown, key: string): boolean {
  const { args = {} } = (channelArgs ?? {}) as { args?: SignedArgs };
  const age = Math.abs(Date.now() / 1000 - Number(args.time));
  return args.uid === uid && args.sign === signOf(args, key) && age < LASTS;
}
