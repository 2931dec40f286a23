import { device } from '@/engine/platform/device';
import type { AppConst } from './AppConst';
import { deployment } from './deployment';
import { EnumLanguage } from './EnumLanguage';

type SettingName = Extract<keyof typeof AppConst, Uppercase<string>>;
export type Settings = { -readonly [K in SettingName]: (typeof AppConst)[K] };

/** What all groups share. */
const common = (): Partial<Settings> => ({
  VERSION: '1.0.0',
  DEFAULT_LANGUAGE: EnumLanguage.CN,
  FROM_SYS_DEFAULT_LANGUAGE: false,
  ENABLE_SET_LANGUAGE: false,
  TA_SDK_URL: deployment.analytics,
  TA_SDK_IS_USE: false,
});

const test = (): Partial<Settings> => ({
  ...common(),
  URL_USER_POLICY: '',
  URL_PRIVACY_POLICY: '',
  ENABLE_GM: true,
  TA_SDK_APPID: '',
  TA_SDK_CHANNEL: 'test',
  CLIENT_ERROR_LOG_URL: deployment.testClientLog,
});

/** The addresses of the configuration that the test configuration server keeps under a tag. */
export const testConfig = (tag: string): Partial<Settings> => ({
  CLIENT_CFG_VERSION_URL: `${deployment.testConfig}/cliCfg/upload_${tag}/cfg_version.json`,
  CLIENT_CFG_URL: `${deployment.testConfig}/cliCfg/upload_${tag}/clientCfg.bin`,
});

const lanTest = (): Partial<Settings> => ({
  ...test(),
  ...testConfig('xevBTlan'),
  BUNDLE_CFG_URL: '',
  BUNDLE_REMOTE_URL: '',
  HTTP_URL_HEAD: deployment.lanHttp,
  BATTLE_VIDEO_URL_BASE: `${deployment.lanHttp}/battleRecord/`,
  BATTLE_ELITE_VIDEO_URL_BASE: '',
  CHAT_REPORT_URL_BASE: '/api/chat_report',
});

const dxxevTest = (): Partial<Settings> => ({
  ...test(),
  ...testConfig('xevBTwan'),
  BUNDLE_CFG_URL: device.isNative ? `${deployment.testBundles}/bundle/bundleHash.json` : '',
  BUNDLE_REMOTE_URL: device.isNative ? `${deployment.testBundles}/bundle/remote/` : '',
  APP_PLATFORM_SDK: device.isNative,
  HTTP_URL_HEAD: deployment.testHttp,
  BATTLE_VIDEO_URL_BASE: `${deployment.testHttp}/battle/`,
  BATTLE_ELITE_VIDEO_URL_BASE: `${deployment.testHttp}/battleRecord/`,
});

const dxxevLive = (): Partial<Settings> => ({
  ...common(),
  CLIENT_CFG_VERSION_URL: `${deployment.cdn}/clientCfg/version`,
  CLIENT_CFG_URL: `${deployment.cdn}/clientCfg/`,
  CLIENT_CFG_FROM_GET: true,
  BUNDLE_CFG_URL: `${deployment.cdn}/bundle/bundleHash.json`,
  BUNDLE_REMOTE_URL: device.isNative ? `${deployment.cdn}/bundle/remote/` : '',
  APP_PLATFORM_SDK: device.isNative,
  HTTP_URL_HEAD: deployment.gameHttp,
  BATTLE_VIDEO_URL_BASE: `${deployment.gameHttp}/battle/`,
  BATTLE_ELITE_VIDEO_URL_BASE: `${deployment.gameHttpSecond}/battleRecord/`,
  URL_USER_POLICY: deployment.userPolicy,
  URL_PRIVACY_POLICY: deployment.privacyPolicy,
  TA_SDK_APPID: deployment.analyticsAppId,
  TA_SDK_CHANNEL: 'xev',
  TA_SDK_USERID_PREFIX: '',
  CLIENT_ERROR_LOG_URL: `${deployment.cdn}/clientLog`,
  CLIENT_PAYCALLBACK_URL: '',
  GP_PAY_CB_URL: '',
  STAT_IS_USE: true,
  STAT_URL: `${deployment.statistics}/api/log/item`,
  IS_INTL_VERSION: false,
  VORLA_AIHELP_ENABLE: false,
});

/** The publisher charges in dollars, whatever the language. */
const vorlaAbroad = (): Partial<Settings> => ({ PAY_USE_USD: true });

/** The settings of the platforms that have their own; all other builds keep the defaults of `AppConst`. */
export const platformGroups: ReadonlyMap<string, () => Partial<Settings>> = new Map([
  ['web-mobile-test-lan', lanTest],
  ['android-dxxev-test-1', dxxevTest],
  ['ios-dxxev-test-1', dxxevTest],
  ['web-mobile-dxxev-test-1', dxxevTest],
  ['android-dxxev-1', dxxevLive],
  ['ios-dxxev-1', dxxevLive],
  ['web-dxxev-1', dxxevLive],
  ['gp-vorla2', vorlaAbroad],
  ['gp-vorla2-lan', vorlaAbroad],
]);
