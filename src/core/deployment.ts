/** The settings given at build time: `VITE_…` variables of the shell or of an `.env` file. */
export const buildEnv: Readonly<Record<string, string | undefined>> = import.meta.env ?? {};

const env = (name: string, fallback = ''): string => buildEnv[`VITE_${name}`] ?? fallback;

/** The LAN test servers run beside the page unless the build says otherwise. */
const lanHost = env('LAN_HOST', globalThis.location?.hostname || 'localhost');
const lanServer = `http://${lanHost}:11001`;

/** Where this deployment's servers stand. An empty address means the page's own origin. */
export const deployment = {
  lanHost,
  lanHttp: env('LAN_HTTP', lanServer),
  lanConnector: { host: lanHost, port: env('LAN_CONNECTOR_PORT', '11001') },
  localConfig: env('LOCAL_CONFIG'),
  testConfig: env('TEST_CONFIG', lanServer),
  testHttp: env('TEST_HTTP', lanServer),
  testBundles: env('TEST_BUNDLES', lanServer),
  /** Accounts with these letters in their id find every feature open on test pages; none if empty. */
  testAccounts: env('TEST_ACCOUNTS'),
  testClientLog: env('TEST_CLIENT_LOG'),
  cdn: env('CDN'),
  gameHttp: env('GAME_HTTP'),
  gameHttpSecond: env('GAME_HTTP_SECOND'),
  statistics: env('STATISTICS'),
  analytics: env('ANALYTICS'),
  analyticsAppId: env('ANALYTICS_APPID'),
  userPolicy: env('USER_POLICY'),
  privacyPolicy: env('PRIVACY_POLICY'),
  /** Serves pictures to the chat app around the mini game. */
  fileServer: env('FILE_SERVER'),
  /** The native classes of the Android shell. */
  androidActivity: env('ANDROID_ACTIVITY', 'HostActivity'),
  androidSdkCenter: env('ANDROID_SDK_CENTER', 'SDKCenter'),
  /** "true" while the publisher's payment pages have no certificate. */
  plainPayPages: env('PLAIN_PAY_PAGES'),
  /** Given by the publishers for their builds. */
  h5ProductCode: env('H5_PRODUCT_CODE'),
  h5CallbackKey: env('H5_CALLBACK_KEY'),
  tavriNotify: env('TAVRI_NOTIFY'),
  wxProductCode: env('WX_PRODUCT_CODE'),
  wxSdk: env('WX_SDK'),
  wxSdkTest: env('WX_SDK_TEST'),
};
