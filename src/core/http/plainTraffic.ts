import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';

const PLAIN = ['http:', 'ws:'];

/** Why a live build doesn't talk to an address: on the way there, others could read a player's login. */
export function refusePlain(address: string): string | null {
  if (AppConst.isTest() || deployment.plainServers === 'true') return null;
  const scheme = /^\w+:/.exec(address)?.[0].toLowerCase() ?? globalThis.location?.protocol;
  return PLAIN.includes(scheme) ? `${scheme} is not encrypted, and VITE_PLAIN_SERVERS does not allow it` : null;
}
