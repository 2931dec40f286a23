import { device } from '@/engine/platform/device';
import {
  type AssetUpdater,
  createUpdater,
  deviceFiles,
  type ManifestAsset,
  type UpdateEvent,
} from '@/engine/platform/updater';
import { deployment } from './deployment';
import { logger } from './Logger';
import { md5 } from './md5';
import { restartClient } from './restart';
import { StorageEx } from './StorageEx';
import { isSignedBy } from './signature';

declare global {
  /** The version of the installed files; "" until a check has read it. */
  var localHotVersion: string;
}

/** The launcher installs these before any script runs. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';
const ANDROID_DOWNLOADS = 2;

/** Why there is nothing to update, as the boot scene shows it. */
const SKIPS: Partial<Record<UpdateEvent['type'], string>> = {
  noLocalManifest: 'HOT_LOCAL_SKIP',
  noRemoteManifest: 'HOT_REMOTE_SKIP',
  badRemoteManifest: 'HOT_REMOTE_SKIP',
  upToDate: 'HOT_NEW_VERSION',
};

const log = (text: string): void => logger.log('hotManager', `#### update ${text}`);
const storagePath = (): string => `${deviceFiles()?.writablePath ?? '/'}update/`;
const tempPath = (): string => `${deviceFiles()?.writablePath ?? '/'}update_temp`;

/**
 * Brings the scripts and assets of a native build up to the server's version; the client then restarts on them. Every
 * fault but a broken download ends in `cbHotEnd`: the player can always play on what is installed.
 *
 *     new hotManager(manifest, onStart, onProgress, onFailed, (restarted) => restarted || enterGame()).checkHot();
 */
export class hotManager {
  static bCloseHot = false;

  am: AssetUpdater | null = null;
  /** A check or a download is running. */
  updating = false;
  /** Files are missing that `retryHot` can fetch. */
  canRetry = false;
  /** None has come since the last failure. They may have given way to those of a newer version, which `checkHot` finds. */
  isStuck = false;
  is_onHotStart = false;
  private hasCome = false;
  /** No file is taken before its manifest. */
  private isTrusted = !deployment.updateKey;
  /** Hears the name of each step. */
  onStep: (step: string) => void = () => {};

  constructor(
    readonly localManifestUrl: string,
    private readonly cbHotStart: () => void,
    private readonly cbHotProgress: (progress: number) => void,
    private readonly cbHotFailed: () => void,
    private readonly cbHotEnd: (restarted: boolean) => void,
  ) {}

  checkHot(): void {
    if (!device.isNative || this.updating) return;
    if (hotManager.bCloseHot) {
      this.cbHotEnd(false);
      return;
    }
    this.onStep('CHECK_HOT');
    const files = deviceFiles();
    if (files?.hasFolder(tempPath())) files.removeFolder(tempPath());
    this.am ??=
      createUpdater({
        storagePath: storagePath(),
        atOnce: device.os === 'Android' ? ANDROID_DOWNLOADS : undefined,
        compareVersions: versionCompareHandle,
        acceptsManifest: (content, signature) => {
          this.isTrusted = isGenuine(content, signature);
          return this.isTrusted;
        },
        accepts: (file, asset) => {
          const isGood = this.isTrusted && accepts(file, asset);
          this.hasCome ||= isGood;
          return isGood;
        },
      }) ?? null;
    this.cbHotProgress(0);
    if (!this.am) {
      log('不可用');
      this.cbHotEnd(false);
      return;
    }
    if (!this.loadLocalManifest(this.am)) {
      log('下载本地配置失败。。。');
      this.skip({ type: 'noLocalManifest' });
      return;
    }
    globalThis.localHotVersion = this.am.localManifest!.version;
    this.run(this.am, this.checkCb).check();
  }

  startUpdate(): void {
    if (!device.isNative || !this.am || this.updating) return;
    this.onStep('HOT_START');
    if (!this.is_onHotStart) {
      this.is_onHotStart = true;
      this.cbHotStart();
    }
    this.loadLocalManifest(this.am);
    this.run(this.am, this.updateCb).update();
  }

  /** Downloads the files again that are missing. */
  retryHot(): void {
    if (!device.isNative || !this.am || this.updating || !this.canRetry) return;
    this.canRetry = false;
    log('重新尝试失败。。。');
    this.run(this.am, this.updateCb).retry();
  }

  /** Throws all downloaded files away; if they are in use, the client restarts on those it was installed with. */
  static clearHot(): void {
    clear(true);
  }

  /** Does so and takes no other update in this run. */
  static backAndCloseHot(): void {
    hotManager.bCloseHot = true;
    clear(false);
  }

  private loadLocalManifest(updater: AssetUpdater): boolean {
    if (!updater.localManifest) updater.loadLocalManifest(this.localManifestUrl);
    return updater.localManifest !== null;
  }

  private run(updater: AssetUpdater, listener: (event: UpdateEvent) => void): AssetUpdater {
    updater.onEvent = listener;
    this.updating = true;
    return updater;
  }

  private stop(): void {
    if (this.am) this.am.onEvent = null;
    this.updating = false;
  }

  private readonly checkCb = (event: UpdateEvent): void => {
    if (event.type !== 'newVersion') {
      this.skip(event);
      return;
    }
    this.stop();
    log('检查更新之后，自动更新');
    this.cbHotProgress(0);
    this.startUpdate();
  };

  private readonly updateCb = (event: UpdateEvent): void => {
    switch (event.type) {
      case 'progress':
        this.cbHotProgress(event.share || 0);
        if (event.message) log(event.message);
        break;
      case 'finished':
        this.finish();
        break;
      case 'failed':
        log('更新失败');
        this.updating = false;
        this.canRetry = true;
        this.isStuck = !this.hasCome;
        this.hasCome = false;
        this.cbHotFailed();
        break;
      case 'assetFailed':
      case 'unpackFailed':
        log(`${event.type}: ${event.asset ?? ''}, ${event.message ?? ''}`);
        break;
      default:
        this.skip(event);
    }
  };

  private skip({ type }: UpdateEvent): void {
    const step = SKIPS[type];
    if (!step) return;
    this.stop();
    this.onStep(step);
    log('无需更新进入加载场景');
    this.cbHotEnd(false);
  }

  private finish(): void {
    this.cbHotProgress(1);
    this.stop();
    if (!updateSearchPaths(this.am?.localManifest?.searchPaths ?? [])) {
      // The next start would run on the old files, and update them again.
      removeUpdate();
      this.cbHotEnd(false);
      return;
    }
    log('更新成功');
    restartClient();
    this.cbHotEnd(true);
  }
}

/** Below 0 when `b` is newer than `a`. */
export function versionCompareHandle(a: string, b: string): number {
  log(`version: ${a}, ${b}`);
  const [own, other] = [a.split('.'), b.split('.')];
  for (const [place, part] of own.entries()) {
    const difference = Number.parseInt(part, 10) - Number.parseInt(other[place] ?? '0', 10);
    if (difference) return difference;
  }
  return other.length > own.length ? -1 : 0;
}

function isGenuine(manifest: Uint8Array, signature: Uint8Array): boolean {
  const { updateKey } = deployment;
  if (!updateKey || isSignedBy(updateKey, manifest, signature)) return true;
  logger.error('hotManager', 'the manifest of the update is not signed');
  return false;
}

function accepts(file: string, { path, md5: digest, size, compressed }: ManifestAsset): boolean {
  const content = deviceFiles()?.read(file);
  if (!content || md5(content) !== digest.toLowerCase() || (size !== undefined && size !== content.length))
    return false;
  log(`Verification passed : ${path}${compressed ? '' : ` (${digest})`}`);
  return true;
}

const isOwnFolder = (path: string): boolean => path.startsWith(storagePath()) && !path.split('/').includes('..');

/**
 * New folders come before those of the installed files, now and at the next start. Others than the update's don't count.
 * False if the device can't remember them.
 */
function updateSearchPaths(added: readonly string[]): boolean {
  const files = deviceFiles();
  if (!files) return true;
  const paths = [...files.searchPaths];
  log(`searchPaths: ${paths}`);
  for (const path of added) {
    if (!isOwnFolder(path)) logger.error('hotManager', `not a folder of the update: ${path}`);
    else if (!paths.includes(path)) paths.unshift(path);
  }
  log(`searchPaths: ${paths}`);
  if (!StorageEx.set(SEARCH_PATHS, paths) && paths.length > files.searchPaths.length) return false;
  files.searchPaths = paths;
  return true;
}

function removeUpdate(): void {
  const files = deviceFiles();
  if (files?.hasFolder(storagePath())) files.removeFolder(storagePath());
}

function clear(downloadsToo: boolean): void {
  const files = deviceFiles();
  removeUpdate();
  if (!StorageEx.getString(SEARCH_PATHS)) return;
  StorageEx.set(SEARCH_PATHS, '');
  if (files) {
    if (files.searchPaths[0]?.includes('update')) files.searchPaths = files.searchPaths.slice(1);
    if (downloadsToo) files.clearDownloads();
  }
  restartClient();
}
