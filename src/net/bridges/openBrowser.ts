/*
 * Hands a web address to the way out that the platform has: the Android page's `AndroidJs`, the
 * iOS helper or the publisher's bridge. `findBrowser` merely picks it, and undefined tells
 * `openBrowser` to answer false.
 */
import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { device } from '@/engine/platform/device';
import { getBridge } from './bridge';
import { VLIOSSDKHelper } from './VLIOSSDKHelper';

/** Opens a web address outside the game; false where the build has no way to do so. */
export function openBrowser(address: string, isPolicy = false): boolean {
  if (!/^https?:\/\//i.test(address)) {
    logger.warn('openBrowser', `"${address}" is no web address`);
    return false;
  }
  const open = findBrowser(isPolicy);
  open?.(address);
  return open !== undefined;
}

function findBrowser(isPolicy: boolean): ((address: string) => void) | undefined {
  if (AppConst.isWxGame()) return undefined;
  if (!device.isNative) {
    const page = device.os === 'Android' ? globalThis.AndroidJs : undefined;
    return page?.openBrowser && ((address) => page.openBrowser?.(address));
  }
  if (device.os === 'iOS') return (url) => VLIOSSDKHelper.openBrowse({ url });
  const bridge = getBridge();
  // The function is called without its bridge, so it can't rely on `this`. `openPolicy` serves
  // policies only where `openBrowser` is missing.
  return bridge?.openBrowser ?? (isPolicy ? bridge?.openPolicy : undefined);
}
