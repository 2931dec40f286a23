import { AppConst } from '@/core/AppConst';
import { pageQuery } from '@/core/pageQuery';

/** Only test pages obey their address. */
export const asksFor = (name: string): boolean => AppConst.isWebTest() && pageQuery(name) === '1';

/** Test pages with `msgLog=1` show every body on the console. */
export function showBody(title: string, ...bodies: unknown[]): void {
  if (asksFor('msgLog')) console.log(title, ...bodies);
}

/** Test pages with `guideCfg=1` show the app events that steps of the guide can wait for. */
export function showEvent(kind: string, event: string): void {
  if (!asksFor('guideCfg')) return;
  console.warn('<'.repeat(41));
  console.warn(`${kind}：${event}`);
  console.warn('>'.repeat(41));
}

/** The outcome of an HTTP call that the login needs. */
export function showHttp(url: string, status: number, reply: unknown): void {
  console.log('url:', url);
  console.log('url code:', status);
  console.log('url obj:', reply);
}
