import { dropQuery, pageText } from '@/core/pageQuery';

/** The login that a publisher's page puts into the address of the game. */
export interface SignedLogin {
  uid: string;
  username: string;
  time: string;
  sign: string;
}

/** The login of the page address, if it is signed. Whether it is genuine, only the token service can tell. */
export function readSignedAddress(): SignedLogin | null {
  const [uid, username, time] = [pageText('uid'), pageText('username'), pageText('time')];
  const sign = takeSign();
  return uid && time && sign ? { uid, username: username ?? '', time, sign } : null;
}

/** The signature stays with the tab for restarts, but not in the address, which players share. */
function takeSign(): string | null {
  const sign = pageText('sign');
  if (!sign) return globalThis.history?.state?.sign ?? null;
  dropQuery('sign', { sign });
  return sign;
}
