import { view } from '@/engine/core/view';
import { device } from '@/engine/platform/device';
import { deployment } from './deployment';
import { EnumLanguage } from './EnumLanguage';
import { LogType, logger } from './Logger';
import { pageQuery } from './pageQuery';
import { platformGroups, type Settings, testConfig } from './platformGroups';

export enum RunEnv {
  DEVELOPMENT = 1,
  DEBUG = 2,
  AWS = 10,
}

declare global {
  /** The platform name, when the page or the native launcher gives one before the scripts run. */
  var platform: string | undefined;
}

/**
 * What this build is: its platform name, addresses and switches. The values here are the defaults; a build sets its own
 * with variables such as `VITE_HTTP_URL_HEAD`, and some platforms have their own group (`platformGroups`).
 */
export class AppConst {
  static PLATFORM_NAME = import.meta.env.VITE_PLATFORM_NAME ?? 'web-mobile-test-lan';
  /** A publisher SDK handles login, payment and role reports. */
  static APP_PLATFORM_SDK = import.meta.env.VITE_APP_PLATFORM_SDK === 'true';
  static VERSION = import.meta.env.VITE_VERSION ?? '1.0.0';
  static IS_INTL_VERSION = import.meta.env.VITE_IS_INTL_VERSION === 'true';

  static CLIENT_CFG_VERSION_URL =
    import.meta.env.VITE_CLIENT_CFG_VERSION_URL ?? `${deployment.cdn}/clientCfg/cfg_version.json`;
  /** The configuration archive, or, with `CLIENT_CFG_FROM_GET`, the folder of the numbered archives. */
  static CLIENT_CFG_URL = import.meta.env.VITE_CLIENT_CFG_URL ?? `${deployment.cdn}/clientCfg/clientCfg.bin`;
  static CLIENT_CFG_FROM_GET = import.meta.env.VITE_CLIENT_CFG_FROM_GET === 'true';
  static BUNDLE_CFG_URL = import.meta.env.VITE_BUNDLE_CFG_URL ?? `${deployment.cdn}/bundle/bundleHash.json`;
  static BUNDLE_REMOTE_URL = import.meta.env.VITE_BUNDLE_REMOTE_URL ?? '';

  /** The base of the game's HTTP API. */
  static HTTP_URL_HEAD = import.meta.env.VITE_HTTP_URL_HEAD ?? deployment.gameHttp;
  /** Scrambled traffic is asked for. */
  static HTTP_ENCODE = import.meta.env.VITE_HTTP_ENCODE === 'true';
  /** The same for what goes over the socket. */
  static MSG_ENCODE = false;
  static BATTLE_VIDEO_URL_BASE = import.meta.env.VITE_BATTLE_VIDEO_URL_BASE ?? `${deployment.gameHttp}/battle/`;
  static BATTLE_ELITE_VIDEO_URL_BASE = import.meta.env.VITE_BATTLE_ELITE_VIDEO_URL_BASE ?? '';
  /** Receives the players' reports of what others have said; without it there is no button for them. */
  static CHAT_REPORT_URL_BASE = import.meta.env.VITE_CHAT_REPORT_URL_BASE ?? '';
  /** Receives every sent chat line, when not empty. */
  static VORLA_CHAT_DETECTION = import.meta.env.VITE_VORLA_CHAT_DETECTION ?? '';
  static URL_USER_POLICY = import.meta.env.VITE_URL_USER_POLICY ?? deployment.userPolicy;
  static URL_PRIVACY_POLICY = import.meta.env.VITE_URL_PRIVACY_POLICY ?? deployment.privacyPolicy;
  static CLIENT_ERROR_LOG_URL = import.meta.env.VITE_CLIENT_ERROR_LOG_URL ?? '';

  static DEFAULT_LANGUAGE = (import.meta.env.VITE_DEFAULT_LANGUAGE as EnumLanguage | undefined) ?? EnumLanguage.CN;
  static FROM_SYS_DEFAULT_LANGUAGE = import.meta.env.VITE_FROM_SYS_DEFAULT_LANGUAGE === 'true';
  static ENABLE_SET_LANGUAGE = import.meta.env.VITE_ENABLE_SET_LANGUAGE === 'true';
  /** "$" alone in the chat box opens the GM console. */
  static ENABLE_GM = import.meta.env.VITE_ENABLE_GM === 'true';
  /** Prices are shown in dollars. */
  static PAY_USE_USD = import.meta.env.VITE_PAY_USE_USD === 'true';

  static TA_SDK_IS_USE = import.meta.env.VITE_TA_SDK_IS_USE === 'true';
  static TA_SDK_APPID = import.meta.env.VITE_TA_SDK_APPID ?? '';
  static TA_SDK_URL = import.meta.env.VITE_TA_SDK_URL ?? '';
  static TA_SDK_CHANNEL = import.meta.env.VITE_TA_SDK_CHANNEL ?? '';
  static TA_SDK_USERID_PREFIX = import.meta.env.VITE_TA_SDK_USERID_PREFIX ?? '';
  static GE_ACCESSTOKEN = import.meta.env.VITE_GE_ACCESSTOKEN ?? '';
  static GE_DEBUGMODE = import.meta.env.VITE_GE_DEBUGMODE === 'true';
  static STAT_IS_USE = import.meta.env.VITE_STAT_IS_USE === 'true';
  static STAT_URL = import.meta.env.VITE_STAT_URL ?? '';

  static CLIENT_PAYCALLBACK_URL = import.meta.env.VITE_CLIENT_PAYCALLBACK_URL ?? '';
  static GP_PAY_CB_URL = import.meta.env.VITE_GP_PAY_CB_URL ?? '';
  static RZ_PAY_CALLBACK_URL = import.meta.env.VITE_RZ_PAY_CALLBACK_URL ?? '';
  static VORLA_AIHELP_ENABLE = import.meta.env.VITE_VORLA_AIHELP_ENABLE === 'true';
  static VORLA_AIHELP_APPKEY = import.meta.env.VITE_VORLA_AIHELP_APPKEY ?? '';
  static VORLA_AIHELP_DOMAIN = import.meta.env.VITE_VORLA_AIHELP_DOMAIN ?? '';
  static VORLA_AIHELP_APPID = import.meta.env.VITE_VORLA_AIHELP_APPID ?? '';

  static APPWX_RECHARGE = import.meta.env.VITE_APPWX_RECHARGE ?? '';
  /** Lists the share pictures of the mini game, when not empty. */
  static APPWX_IMGSHAREURL = import.meta.env.VITE_APPWX_IMGSHAREURL ?? '';
  /** Answers the version that the login screen shows, when not empty. */
  static APPWX_VERSIONURL = import.meta.env.VITE_APPWX_VERSIONURL ?? '';
  static APP_PLATFORMWCTEST = import.meta.env.VITE_APP_PLATFORMWCTEST === 'true';

  /** Settles all settings; called once, before anything is loaded. */
  static resetByPlatform(): void {
    AppConst.PLATFORM_NAME = buildName();
    if (AppConst.isWebTest()) {
      logger.level = LogType.Log;
      if (pageQuery('msg_rox')) AppConst.MSG_ENCODE = AppConst.HTTP_ENCODE = true;
      AppConst.PLATFORM_NAME = pageQuery('PLATFORM_NAME') || AppConst.PLATFORM_NAME;
    }
    apply(platformGroups.get(AppConst.PLATFORM_NAME)?.());
    AppConst._resetByUrlParam();
  }

  /** Test pages may name other servers in their address. */
  static _resetByUrlParam(): void {
    if (!AppConst.isWebTest()) return;
    if (pageQuery('tolan')) {
      apply({
        HTTP_URL_HEAD: deployment.lanHttp,
        BATTLE_VIDEO_URL_BASE: `${deployment.lanHttp}/battle/`,
        BUNDLE_REMOTE_URL: '',
        BUNDLE_CFG_URL: '',
      });
    }
    const tag = pageQuery('clientCfg');
    if (tag) apply(testConfig(tag));
    if (pageQuery('localClientCfg')) {
      AppConst.CLIENT_CFG_VERSION_URL = `${deployment.localConfig}/cfg_version.json`;
      AppConst.CLIENT_CFG_URL = `${deployment.localConfig}/clientCfg.bin`;
    }
    const host = pageQuery('host');
    const port = pageQuery('port');
    if (!host && !port) return;
    const server = serverAddress(host || deployment.lanHost, port || '11001');
    // The videos lie with the game in which they were fought.
    AppConst.BATTLE_VIDEO_URL_BASE = AppConst.BATTLE_VIDEO_URL_BASE.replace(AppConst.HTTP_URL_HEAD, server);
    AppConst.HTTP_URL_HEAD = server;
  }

  static getUrlParamValue(name: string): string | null {
    return pageQuery(name);
  }

  /** A browser test build, which obeys the query parameters of its page. */
  static isWebTest(): boolean {
    return device.isBrowser && buildName().startsWith('web-') && AppConst.isTest();
  }

  static isTest(): boolean {
    return buildName().split('-').includes('test');
  }

  static isTestLAN(): boolean {
    return buildName() === 'web-mobile-test-lan';
  }

  static isTestWanWebDxxevN(n: number): boolean {
    return buildName() === `web-mobile-dxxev-test-${n}`;
  }

  static isWanWebDxxevN(n: number): boolean {
    return buildName() === `web-dxxev-${n}`;
  }

  static isWxGame(): boolean {
    return buildName().startsWith('wechatgame-');
  }

  static isIntlVersion(): boolean {
    return AppConst.IS_INTL_VERSION;
  }

  static isDravoxAndroid(): boolean {
    return device.isNative && buildName().startsWith('android-dxxev-');
  }

  static isDravoxIOS(): boolean {
    return device.isNative && buildName().startsWith('ios-dxxev-');
  }

  /** The visible part of the 2D layout, in its own units. */
  static winSize(): { width: number; height: number } {
    return { width: view.width, height: view.height };
  }

  /** The frame rate that the mini game's device can hold. */
  static getWxFrameRate(): number {
    const fits = ([, models]: (typeof wxFrameRates)[number]) => models.some((model) => device.model.includes(model));
    return wxFrameRates.find(fits)?.[0] ?? 45;
  }
}

const builtFor = AppConst.PLATFORM_NAME;

/** The platform this build was made for; a test page's address may make it show another one's settings. */
function buildName(): string {
  return globalThis.platform || builtFor;
}

function apply(settings: Partial<Settings> = {}): void {
  Object.assign(AppConst, settings);
}

function serverAddress(host: string, port: string): string {
  const scheme = port === '443' ? 'https' : 'http';
  return `${scheme}://${host}${port === '443' || port === '80' ? '' : `:${port}`}`;
}

const iPhones = (...versions: string[]): string[] => versions.map((version) => `iPhone${version}`);

/** Frame rates by device model; the first line that names the model counts. */
const wxFrameRates: readonly [rate: number, models: string[]][] = [
  [25, iPhones('1,1', '1,2', '2,1', '3,1', '3,3', '4,1', '5,1', '5,2', '5,3', '5,4', '6,1', '6,2')],
  [30, iPhones('7,1', '7,2', '8,1', '8,2', '8,4')],
  [40, iPhones('9,1', '9,2', '9,3', '9,4', '10,1', '10,2', '10,3', '10,4', '10,5', '10,6')],
  [50, iPhones('11,2', '11,4', '11,6', '11,8', '12,', '13,', '14,', '15,')],
];
