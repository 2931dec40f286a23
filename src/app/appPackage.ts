import { device } from '@/engine/platform/device';
import { hostActivity } from '@/net/bridges/NativeCallManager';
import { openBrowser } from '@/net/bridges/openBrowser';

/** A newer application that players can install. */
export interface AndroidPackage {
  open: boolean;
  versionCode: number;
  bytes: number;
  url: string;
  /** The app downloads it itself; otherwise the system's browser does. */
  isAppUrl: boolean;
}

export interface AppUpdateInfo {
  android_apk?: AndroidPackage;
  ios_appstore?: unknown;
}

declare global {
  /** Native code tells here how its download gets on, in percent. */
  var UpdateWay: { apkUpdateProgress: number; apkUpdateFail: boolean; openUpdateScene(): void };
}

globalThis.UpdateWay = { apkUpdateProgress: 0, apkUpdateFail: false, openUpdateScene() {} };

const isAndroidApp = (): boolean => device.isNative && device.os === 'Android';

/** What this device should be offered: a package newer than the installed one. */
export function newerPackage({ android_apk: found }: AppUpdateInfo): AndroidPackage | null {
  return found?.open && isAndroidApp() && hostActivity.number('GetVersionCode') < found.versionCode ? found : null;
}

/** True when the app itself downloads it, so that there is progress to show. */
export function downloadPackage({ url, isAppUrl, versionCode }: AndroidPackage): boolean {
  if (!isAppUrl) openBrowser(url);
  else if (isAndroidApp()) {
    Object.assign(globalThis.UpdateWay, { apkUpdateProgress: 0, apkUpdateFail: false });
    hostActivity.run('androidUpdateVersionApk', String(versionCode), url);
    return true;
  }
  return false;
}

const UNITS = ['B', 'KB', 'M', 'G'];

/** In whole units: 1536 gives "1KB". */
export function sizeText(bytes: number): string {
  let unit = 0;
  for (; bytes >= 1024 && unit < UNITS.length - 1; unit++) bytes /= 1024;
  return Math.floor(bytes) + UNITS[unit];
}
