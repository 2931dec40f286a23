declare global {
  interface MiniGameHost {
    getSystemInfoSync(): { model?: string; language?: string; screenWidth?: number; screenHeight?: number };
  }
  /** The chat app's mini-game host; older ones lack parts of it. */
  var wx: Partial<MiniGameHost> | undefined;
}

const agent = globalThis.navigator?.userAgent ?? '';
const isNative = Boolean(globalThis.nativeShell);
const isMiniGame = typeof globalThis.wx?.getSystemInfoSync === 'function';

const host = isMiniGame ? globalThis.wx?.getSystemInfoSync?.() : undefined;

/** What kind of device the client runs on. A test may change its fields. */
export const device = {
  isNative,
  isMiniGame,
  isBrowser: !isNative && !isMiniGame,
  os: /android/i.test(agent) ? 'Android' : /iphone|ipad|ipod/i.test(agent) ? 'iOS' : 'other',
  /** The device model as the mini-game host names it. */
  model: host?.model ?? '',
  /** The system's language as a tag such as "zh-CN"; the one chosen in the game may differ. */
  language: host?.language ?? globalThis.navigator?.language ?? '',
};
