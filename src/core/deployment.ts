declare global {
  /**
   * The settings given at build time, variables of the shell or of an `.env` file. Each is read by its whole name: with
   * `import.meta.env` as an object, the bundler would put all variables into the page, secrets of others included.
   */
  interface ImportMetaEnv {
    readonly [name: `VITE_${string}`]: string | undefined;
    /** Whether the build is for developers; see tools/build.mjs. */
    readonly TEST_BUILD?: boolean;
  }
  interface ViteTypeOptions {
    strictImportMetaEnv: true;
  }
}

/** The LAN test servers run beside the page unless the build says otherwise. */
const lanHost = import.meta.env.VITE_LAN_HOST ?? (globalThis.location?.hostname || 'localhost');
const lanServer = `http://${lanHost}:11001`;

/** Where this deployment's servers stand. An empty address means the page's own origin. */
export const deployment = {
  lanHost,
  lanHttp: import.meta.env.VITE_LAN_HTTP ?? lanServer,
  lanConnector: { host: lanHost, port: import.meta.env.VITE_LAN_CONNECTOR_PORT ?? '11001' },
  localConfig: import.meta.env.VITE_LOCAL_CONFIG ?? '',
  testConfig: import.meta.env.VITE_TEST_CONFIG ?? lanServer,
  testHttp: import.meta.env.VITE_TEST_HTTP ?? lanServer,
  testBundles: import.meta.env.VITE_TEST_BUNDLES ?? lanServer,
  /** Accounts with these letters in their id find every feature open on test pages; none if empty. */
  testAccounts: import.meta.env.VITE_TEST_ACCOUNTS ?? '',
  testClientLog: import.meta.env.VITE_TEST_CLIENT_LOG ?? '',
  cdn: import.meta.env.VITE_CDN ?? '',
  gameHttp: import.meta.env.VITE_GAME_HTTP ?? '',
  gameHttpSecond: import.meta.env.VITE_GAME_HTTP_SECOND ?? '',
  statistics: import.meta.env.VITE_STATISTICS ?? '',
  analytics: import.meta.env.VITE_ANALYTICS ?? '',
  analyticsAppId: import.meta.env.VITE_ANALYTICS_APPID ?? '',
  userPolicy: import.meta.env.VITE_USER_POLICY ?? '',
  privacyPolicy: import.meta.env.VITE_PRIVACY_POLICY ?? '',
  /** Serves pictures to the chat app around the mini game. */
  fileServer: import.meta.env.VITE_FILE_SERVER ?? '',
  /** The Ed25519 key in hexadecimal digits that signs the manifests of hot updates; any manifest counts if empty. */
  updateKey: import.meta.env.VITE_UPDATE_KEY ?? '',
  /** The native classes of the Android shell. */
  androidActivity: import.meta.env.VITE_ANDROID_ACTIVITY ?? 'HostActivity',
  androidSdkCenter: import.meta.env.VITE_ANDROID_SDK_CENTER ?? 'SDKCenter',
  /** "true" lets a live build talk to servers without encryption. */
  plainServers: import.meta.env.VITE_PLAIN_SERVERS ?? '',
  /** "true" while the publisher's payment pages have no certificate; the page's `frame-src` has to let them in then. */
  plainPayPages: import.meta.env.VITE_PLAIN_PAY_PAGES ?? '',
  /** Given by the publishers for their builds. */
  h5ProductCode: import.meta.env.VITE_H5_PRODUCT_CODE ?? '',
  tavriNotify: import.meta.env.VITE_TAVRI_NOTIFY ?? '',
  wxProductCode: import.meta.env.VITE_WX_PRODUCT_CODE ?? '',
  wxSdk: import.meta.env.VITE_WX_SDK ?? '',
  wxSdkTest: import.meta.env.VITE_WX_SDK_TEST ?? '',
};
