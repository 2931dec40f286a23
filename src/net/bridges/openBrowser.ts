import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { device } from '@/engine/platform/device';
import { getBridge } from './bridge';
import { VLIOSSDKHelper } from './VLIOSSDKHelper';

/** Opens a web address outside the game, where the build has a way to do so. */
export function openBrowser(address: string): void {
  if (!/^https?:\/\//i.test(address)) {
    logger.warn('openBrowser', `"${address}" is no web address`);
    return;
  }
  if (AppConst.isWxGame()) return;
  if (!device.isNative) {
    if (device.os === 'Android') globalThis.AndroidJs?.openBrowser?.(address);
  } else if (device.os === 'iOS') VLIOSSDKHelper.openBrowse({ url: address });
  else getBridge()?.openBrowser?.(address);
}
