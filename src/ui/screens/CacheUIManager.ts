import { AppConst } from '@/core/AppConst';
import { LoaderManager, type ParentMode } from '@/core/loader/LoaderManager';
import { hideWait, showWait } from '@/core/waits';
import { instantiate, type Node, timers } from '@/engine';
import { device } from '@/engine/platform/device';
import { getBridge } from '@/net/bridges/bridge';

declare module '@/engine/core/node' {
  interface Node {
    /** On a placeholder whose screen is being loaded. */
    ___cacheUIPath_revert?: boolean;
  }
}

const PREFABS = 'mainScene/prefabs/';
/** The screens that are taken out of memory while another one covers them, and the layer of each. */
const cacheUIMap: ReadonlyMap<string, ParentMode> = new Map(
  [
    'pvePrefab/pvePrefab',
    'carrierPrefab/carrierTeamPrefab',
    'varkonPrefab/varkonPrefab',
    'guildPrefab/guildListPrefab',
    'guildPrefab/guildPrefab',
    'spacePortPrefab/spacePortPrefab',
    'pvpPrefab/pvpPrefab',
    'mainLinePrefab/mainLinePrefab',
    'militaryCollege/militaryCollegePrefab',
    'bagPrefab/bagPrefab',
    'syncDataPrefab/syncDataPrefab',
    'buildPrefab/buildPrefab',
    'pvpPointsRace/pvpPointsRace',
    'pveVirtualDrill/pveVirtualDrill',
    'wishPrefab/wishPrefab',
    'pveForgottenLand/pveForgottenLand',
    'pveFortressAssault/pveFortressAssaultPrefab',
    'pveDimensionWar/pveDimensionWar1',
    'pveMAwarPrefab/pveMAwarPrefab',
    'pveMobileFortressPrefab/pveMobileFortressPrefab',
    'friendPrefab/friendPrefab',
    'dispatchPrefab/dispatchPrefab',
    'handbookPrefab/handbookPrefab',
    'pveBattlePrefab/pveBattlePrefab',
    'carrierPrefab/carrierPage/carrierTeamDetailPrefab',
    'carrierPrefab/reinforce/reinforcePrefab',
    'carrierPrefab/carrierTactics/carrierTacticsPrefab',
    'pvpQualifying/pvpQualifying',
  ].map((name) => [PREFABS + name, 'TopFullScreen']),
);

/** Devices with 2 GB of memory. */
const iPhone2G: Record<string, string> = {
  'iPhone8,1': 'iPhone 6s',
  'iPhone8,2': 'iPhone 6s Plus',
  'iPhone8,4': 'iPhone SE',
  'iPhone9,1': 'iPhone 7',
  'iPhone9,3': 'iPhone 7',
  'iPhone10,1': 'iPhone 8',
  'iPhone10,4': 'iPhone 8',
};

const WAIT_SECONDS = 4;

/**
 * On devices with little memory, big screens that are covered by another one are destroyed. A placeholder keeps their
 * place and loads them anew when they would show again; they then begin from the start.
 */
export class CacheUIManager {
  static isCacheUI(): boolean {
    if (AppConst.isWxGame()) return Object.keys(iPhone2G).some((model) => device.model.includes(model));
    return device.os === 'iOS' && device.isNative && (getBridge()?.getPhoneType?.() ?? '') in iPhone2G;
  }

  /** Puts a placeholder where the hidden screen is, and destroys the screen. */
  static cacheUI(node: Node): void {
    const path = node.__prefabPath ?? '';
    const layer = cacheUIMap.get(path);
    const top = LoaderManager.getInstance().getNodeTop();
    if (!layer || !top || !node.isValid || !CacheUIManager.isCacheUI()) return;
    // Hidden like the screen, so that it is noticed when it shows.
    const placeholder = instantiate({ name: node.name, opacity: 0 });
    placeholder.___cacheUIPath = path;
    if (layer === 'TopFullScreen') placeholder.TopFullScreen = true;
    top.addChild(placeholder);
    placeholder.siblingIndex = node.siblingIndex;
    node.destroy();
  }

  /** Loads the screen of a placeholder that has become visible. */
  static revertUI(placeholder: Node): void {
    const path = placeholder.___cacheUIPath ?? '';
    const layer = cacheUIMap.get(path);
    if (!layer || !placeholder.isValid || placeholder.___cacheUIPath_revert || !CacheUIManager.isCacheUI()) return;
    placeholder.___cacheUIPath_revert = true;
    const wait = showWait('cacheUI', WAIT_SECONDS);
    const loader = LoaderManager.getInstance();
    // Another copy of the screen may have been closed just now.
    loader.forget(path);
    loader.loadPrefab(
      path,
      layer,
      (node) => {
        node.siblingIndex = placeholder.siblingIndex;
        placeholder.destroy();
        hideWait(wait);
      },
      () => {
        hideWait(wait);
        tryAgain(placeholder);
      },
      null,
      (node) => {
        node.___cacheUI = true;
      },
    );
  }

  /** The placeholder of a prefab, if there is one. */
  static findCacheUI(path: string): Node | undefined {
    return LoaderManager.getInstance()
      .getNodeTop()
      ?.children.find((node) => node.isValid && node.___cacheUIPath === path);
  }

  static closeCacheUI(path: string): void {
    CacheUIManager.findCacheUI(path)?.destroy();
  }
}

/** Otherwise the player would be left with an empty screen. */
function tryAgain(placeholder: Node): void {
  placeholder.___cacheUIPath_revert = false;
  const again = (): void => {
    if (placeholder.opacity > 0) CacheUIManager.revertUI(placeholder);
  };
  timers.schedule(null, again, WAIT_SECONDS, 1);
}

LoaderManager.getInstance().occlusion.cache = CacheUIManager;
