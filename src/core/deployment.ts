/** The settings given at build time: `VITE_…` variables of the shell or of an `.env` file. */
export const buildEnv: Readonly<Record<string, string | undefined>> = import.meta.env ?? {};

export const env = (name: string, fallback = ''): string => buildEnv[`VITE_${name}`] ?? fallback;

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
};
