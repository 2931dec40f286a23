/*
 * Brings the game from its start to the login. Native builds first go through the updater, which
 * hands over to loading unless it restarts the app; others load at once. Loading runs a list of
 * stages one after the other, each with its own part of a single progress bar, and then enters the
 * main scene and puts the login there. A failed stage ends the run and shows a button that begins
 * again from the first. The handlers for updates and for the download of a newer application share
 * the same bar and tip.
 */
import { type AppUpdateInfo, downloadPackage, newerPackage, sizeText } from '@/app/appPackage';
import { AppConst } from '@/core/AppConst';
import { CodeLanguageCfg } from '@/core/CodeLanguageCfg';
import { ConfigManager } from '@/core/ConfigManager';
import { hotManager } from '@/core/hotManager';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { LoaderManager } from '@/core/loader/LoaderManager';
import {
  type Asset,
  type AssetClass,
  assets,
  component,
  engine,
  loadScene,
  Need,
  Prefab,
  type Progress,
  preloadScene,
  SkeletonData,
  TouchType,
} from '@/engine';
import { files } from '@/engine/assets/files';
import { device } from '@/engine/platform/device';
import { showLoading } from '@/ui/overlays/loadingBar';
import { Diza } from '@/ui/screens/Diza';

declare global {
  /** The family of the Chinese texts. */
  var publicFont: string;
}

// The configuration with all other texts is not here yet.
CodeLanguageCfg.bootCN = {
  head: ['key', 'CN'],
  data: [
    ['1_boot1', '正在更新游戏资源，请保持网络畅通'],
    ['1_boot2', '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'],
    ['1_boot3', '下载'],
    ['1_boot4', '重新下载'],
    ['1_boot5', '重新加载'],
    ['1_boot6', '下载失败，请检查网络和存储空间。'],
  ],
};
// Must have the same keys as the Chinese table, as labels are set by key, such as "1_boot6" after
// a failed download.
CodeLanguageCfg.bootEN = {
  head: ['key', 'EN'],
  data: [
    ['1_boot1', 'Updating the game. Please stay connected.'],
    ['1_boot2', 'Play in moderation, and take breaks.'],
    ['1_boot3', 'Download'],
    ['1_boot4', 'Download again'],
    ['1_boot5', 'Load again'],
    ['1_boot6', 'Download failed. Check your connection and free space.'],
  ],
};

/**
 * Loaded in a stage of its own, so that it is at hand when `enterMainScene` puts it into the new
 * scene.
 */
const LOGIN = 'mainScene/prefabs/loginPrefab';
/** Wanted right after the login. */
const NEXT = ['mainScene/prefabs/guidePrefab', 'mainScene/prefabs/quickEntryPrefab'];
/** Seen first in battle. */
const FIRST_UNITS = [23401, 23406, 20405, 21401];

/**
 * One part of the loading. It begins on the bar where the stage before it ends, so `to` must grow
 * along the list and be 1 in the last.
 */
interface Stage {
  tag: string;
  /** The share of the bar at its end. */
  to: number;
  /**
   * A rejection stops the whole run. Calling `onProgress` is optional: a stage that doesn't, like
   * the configuration, just makes the bar jump to `to` when it is done.
   */
  load(onProgress: Progress): Promise<unknown>;
}

/** The versions of the asset bundles, as the server lists them. */
interface BundleVersions {
  bundleHero3d: string;
  bundleBattle: string;
}

/**
 * Looks only for the two keys, not at the type of their values.
 */
const isBundleVersions = (value: unknown): value is BundleVersions =>
  typeof value === 'object' && value !== null && 'bundleHero3d' in value && 'bundleBattle' in value;

/** The first scene: updates native builds, loads what the game begins with, and leads to the main scene. */
@component('hotScene')
export class hotScene extends Diza {
  /** The manifest of the installed files. */
  manifestUrl = '';
  fontEn = '';
  fontCn = '';
  /**
   * Made at the first check and then kept, so that the buttons for retrying act on the same
   * update.
   */
  am: hotManager | null = null;
  updateAppInfo: AppUpdateInfo | null = null;
  /**
   * Filled by the second stage and read by the third. In a browser it stays null.
   */
  private bundleVersions: BundleVersions | null = null;

  /** Each begins when the one before it has succeeded. */
  private readonly stages: readonly Stage[] = [
    { tag: 'LOAD_CFG', to: 0.05, load: loadConfig },
    { tag: 'LOAD_BUNDLE_CFG', to: 0.1, load: () => this.loadBundleVersions() },
    { tag: 'LOAD_BUNDLEBATTLE', to: 0.3, load: () => this.loadBattleBundle() },
    { tag: 'LOAD_MAINSCENE', to: 0.4, load: (onProgress) => preloadScene('mainScene', onProgress) },
    { tag: 'LOAD_MAINDLG', to: 0.6, load: prefab('mainScene/prefabs/basePrefab') },
    {
      tag: 'LOAD_LOGIN',
      to: 0.8,
      // The other prefab is started alongside and not waited for; if it fails, that is logged and
      // the login still loads.
      load: (onProgress) => {
        fetchAhead(Prefab, 'public/prefabs/plotTipsPrefab');
        return assets.load(Prefab, LOGIN, { onProgress });
      },
    },
    { tag: 'LOAD_CREATE_ROLE', to: 0.9, load: prefab('mainScene/prefabs/login/createRolePrefab') },
    {
      tag: 'LOAD_BATTLELOAD',
      to: 1,
      // Kept, as it tells to wait while the line is busy with a battle.
      load: async (onProgress) => (await prefab('battle3dScene/prefabs/battle3dUI/battle3dLoad')(onProgress)).retain(),
    },
  ];

  onLoad(): void {
    // The texts must be known before `start` reloads the labels.
    i18nMgr.addCodeLanguageCfg();
    globalThis.publicFont = this.fontCn;
    this.$ui._btnReStartHot.on(TouchType.End, this._onBtnReStartUpdateTouchEnd, this);
  }

  start(): void {
    i18nMgr.reloadLabel();
    this.setProgress(0);
    globalThis.localHotVersion = '';
    const { $ui } = this;
    for (const node of [
      $ui._labHotUpdating,
      $ui._btnReStartHot,
      $ui._btnReHot,
      $ui._imgHotSize,
      $ui._imgDownloadAppSize,
      $ui._btnReUpdateAndroid,
      $ui._nodeGameInfo,
    ]) {
      node.active = false;
    }
    this.setTip('');
    // The updater calls `loadMainScene` itself when it is done, so it isn't called here as well.
    if (device.isNative) this.checkUpdate();
    else void this.loadMainScene();
  }

  // ---- What the player sees

  /** From 0 to 1. */
  setProgress(progress: number): void {
    showLoading(this.$ui, progress);
  }
  /**
   * These names are bound to the function once, when the instance is made. Replacing `setProgress`
   * on an instance later doesn't change them.
   */
  readonly setHotProgress = this.setProgress;
  readonly setDownloadApkProgress = this.setProgress;
  readonly setLoadMainSceneProgress = this.setProgress;

  /** Shows how far a stage is within its part of the bar, which never moves back; gives what it shows. */
  setResLoadProgress(from: number, to: number, last: number, doneCount: number, totalCount: number): number {
    // The last hundredth is held back until the stage has really succeeded. From 0.1 to 0.3 with 5
    // of 10 done, the bar shows 0.1 + 0.5 * 0.19 = 0.195, and 0.29 with all ten.
    const end = to - 0.01;
    const share = Math.min(end, Math.max(from, last, from + (doneCount / totalCount) * (end - from)));
    this.setProgress(share);
    return share;
  }

  setTip(text: string): void {
    this.$ui._labTip.$Label.string = text;
  }

  // ---- Loading

  loadMainScene(): Promise<void> {
    return this.loadMainScene_loadCfg();
  }

  /**
   * Never rejects: a failure in a stage or on entering the main scene is logged and brings up the
   * button. A new run starts at 0 and goes through every stage again.
   */
  async loadMainScene_loadCfg(): Promise<void> {
    let from = 0;
    this.setLoadMainSceneProgress(from);
    try {
      for (const { tag, to, load } of this.stages) {
        // The largest share shown in this stage so far. It is fed back with each report, so a
        // total that grows while loading can't pull the bar back.
        let shown = from;
        this.setTip(tag);
        await load((done, total) => {
          shown = this.setResLoadProgress(from, to, shown, done, total);
        });
        this.setTip(`${tag}_SUCC`);
        // Fills the part that was held back, also for stages that reported nothing.
        this.setLoadMainSceneProgress(to);
        from = to;
      }
      this.setTip('LOAD_SUCC');
      await enterMainScene();
    } catch (reason) {
      logger.error(this, 'err->', reason);
      // Not every device has a button of its own for that.
      this.$ui._btnReStartHot.active = true;
    }
  }

  /** The browser's own cache knows what is new; other builds ask. */
  private async loadBundleVersions(): Promise<void> {
    if (device.isBrowser) return;
    // The time in the query makes each address new, so no cache can answer with an old list. The
    // original error is kept as the cause.
    const found = await files.json(`${AppConst.BUNDLE_CFG_URL}?V=${Date.now()}`).catch((error) => {
      throw new Error('配置表bundle加载失败', { cause: error });
    });
    if (!isBundleVersions(found)) throw new Error('配置表bundle有误');
    this.bundleVersions = found;
  }

  private async loadBattleBundle(): Promise<void> {
    // Only native builds pass a version, which is why the list of versions has to be loaded in the
    // stage before.
    await assets.loadBundle('bundleBattle', device.isNative ? this.bundleVersions?.bundleBattle : '');
    // These come while the player reads the notices, when the line rests.
    for (const path of NEXT) fetchAhead(Prefab, path);
    // These paths lie in the bundle loaded above, so they can't be asked for any earlier.
    for (const unit of FIRST_UNITS) fetchAhead(SkeletonData, `$bundleBattle/spine/heroSpine/${unit}`);
  }

  // ---- Update of the installed files

  checkUpdate(): void {
    this.updateHot();
  }

  updateHot(): void {
    // Making a second updater would lose what the first one knows, such as whether it is stuck.
    this.am ??= this.makeUpdater();
    this.am.checkHot();
  }

  private makeUpdater(): hotManager {
    const { _imgHotSize, _labHotUpdating, _btnReHot } = this.$ui;
    const updater = new hotManager(
      this.manifestUrl,
      () => {},
      (progress) => this.setHotProgress(progress),
      () => {
        _btnReHot.active = true;
        _labHotUpdating.$i18nLabel.string = '1_boot6';
      },
      (isRestarting) => {
        _labHotUpdating.active = false;
        // When the app is about to restart, loading is left to the next start.
        if (!isRestarting) void this.loadMainScene();
      },
    );
    updater.onStep = (step) => {
      this.setTip(step);
      // Every step is shown as a tip, but only the start of the download swaps the panel with the
      // size for the running text.
      if (step !== 'HOT_START') return;
      _imgHotSize.active = false;
      _labHotUpdating.active = true;
      _labHotUpdating.$i18nLabel.string = '1_boot1';
    };
    return updater;
  }

  _onBtnCheckUpdateTouchEnd(): void {
    this.checkUpdate();
  }

  _onBtnReStartUpdateTouchEnd(): void {
    // Hidden first, so that a second tap can't begin another run beside this one. A new failure
    // shows it again.
    this.$ui._btnReStartHot.active = false;
    if (device.isNative) this.checkUpdate();
    else void this.loadMainScene();
  }

  _onBtnHotTouchEnd(): void {
    this.am?.startUpdate();
  }

  async _onBtnReHotTouchEnd(): Promise<void> {
    const { _btnReHot, _labHotUpdating } = this.$ui;
    // Hidden before the server is asked, so that it can't be tapped again during the wait.
    _btnReHot.active = false;
    _labHotUpdating.$i18nLabel.string = '1_boot1';
    // A check throws away what has come already, which without a line would be for nothing.
    if (this.am?.isStuck && (await this.isServerThere())) this.am.checkHot();
    else this.am?.retryHot();
  }

  /**
   * Uses the list of versions as a probe: a failed request or a malformed answer counts as
   * unreachable. A good answer is also stored for the loading that follows.
   */
  private isServerThere(): Promise<boolean> {
    return this.loadBundleVersions().then(
      () => true,
      () => false,
    );
  }

  // ---- Download of a newer application

  checkUpdateApp(): void {
    const found = this.updateAppInfo && newerPackage(this.updateAppInfo);
    this.$ui._imgDownloadAppSize.active = found !== null;
    // The size is rounded down to a whole unit: 157286400 bytes are shown as 150M.
    if (found) this.$ui._labDownloadAppSize.$Label.string = `将下载${sizeText(found.bytes)}`;
  }

  _onBtnDownloadAppTouchEnd(): void {
    this.setTip('DOWNLOAD_APK_START');
    this.updateAndroid();
  }

  _onBtnReUpdateAndroidTouchEnd(): void {
    this.$ui._btnReUpdateAndroid.active = false;
    this.updateAndroid();
  }

  updateAndroid(): void {
    const found = this.updateAppInfo?.android_apk;
    // Progress is followed only if the app downloads the package itself; after handing it to the
    // browser there is nothing to watch. Starting also clears the old progress and failure, so a
    // retry doesn't stop at once.
    if (found && downloadPackage(found)) this.schedule(this.followDownload);
  }

  /**
   * A field and not a method, so that `schedule` and `unschedule` get the same function and `this`
   * stays bound.
   */
  private readonly followDownload = (): void => {
    const { apkUpdateProgress, apkUpdateFail } = globalThis.UpdateWay;
    // Native code reports percent, so 45 becomes 0.45 on the bar.
    const share = apkUpdateProgress / 100;
    if (apkUpdateFail) {
      this.setTip('DOWNLOAD_APK_FAIL');
      this.$ui._btnReUpdateAndroid.active = true;
    } else {
      this.setDownloadApkProgress(share);
      this.setTip(share < 1 ? 'DOWNLOAD_APK' : 'DOWNLOAD_APK_SUCC');
    }
    // Ends the polling on failure as well as at 100%; the button for another try schedules it
    // anew.
    if (apkUpdateFail || share >= 1) this.unschedule(this.followDownload);
  };
}

function loadConfig(): Promise<void> {
  return new Promise((done, fail) => {
    // Turns the two callbacks into a promise, so that a failure rejects and stops the stages like
    // any other.
    void ConfigManager.getInstance().preloadAllCfg(done, () => fail(new Error('配置表加载失败')));
  });
}

/**
 * Takes the path now and the progress callback later, so building the list of stages loads nothing
 * yet.
 */
const prefab =
  (path: string) =>
  (onProgress: Progress): Promise<Prefab> =>
    assets.load(Prefab, path, { onProgress });

/** Fetches what will be wanted soon; nobody waits for it. */
function fetchAhead(kind: AssetClass<Asset>, path: string): void {
  // A failure is only a warning here, as no stage depends on these files.
  const done = (error: unknown): void => void (error && logger.warn('hotScene', `${path}, err:`, error));
  LoaderManager.getInstance().preload(path, kind, done, Need.later());
}

async function enterMainScene(): Promise<void> {
  await loadScene('mainScene');
  // The node belongs to the main scene, so it can be looked up only after that has loaded. The
  // prefab is not waited for.
  LoaderManager.getInstance().loadPrefab(LOGIN, engine.scene.getChildByName('Canvas/_nodeLoginLoad'));
}
