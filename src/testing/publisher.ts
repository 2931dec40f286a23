import { afterEach, vi } from 'vitest';
import '@/core/ConfigManager';
import '@/core/http/HttpHelper';
import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { device } from '@/engine/platform/device';
import { roleFacts } from '@/net/bridges/role';
import '@/bag/bagData';
import '@/player/userData';
import { useTables } from './tables';

type Host = 'Android' | 'iOS' | 'page' | 'miniGame';
/** What was called, with its arguments; JSON texts are read. */
type Call = [name: string, ...args: unknown[]];

const before = { ...device };
const { PLATFORM_NAME, APP_PLATFORM_SDK } = AppConst;
afterEach(() => {
  Object.assign(device, before);
  Object.assign(AppConst, { PLATFORM_NAME, APP_PLATFORM_SDK });
  vi.unstubAllGlobals();
});

/**
 * Runs as a publisher's build with a named player; the result is the list of calls to its native shell, whose methods
 * give `answers` by their names:
 *
 *     const calls = useBuild('ios-xev-wan', 'iOS', { methodCrunk: 'iPhone8,1' });
 */
export function useBuild(platform: string, host: Host, answers: Record<string, string | number> = {}): Call[] {
  const isNative = host === 'Android' || host === 'iOS';
  Object.assign(device, {
    isNative,
    isMiniGame: host === 'miniGame',
    isBrowser: host === 'page',
    os: isNative ? host : 'other',
  });
  Object.assign(AppConst, { PLATFORM_NAME: platform, APP_PLATFORM_SDK: true });
  vi.stubGlobal('platform', platform);
  const calls: Call[] = [];
  vi.stubGlobal('nativeShell', {
    callStatic(_class: string, method: string, args: string[]) {
      // iOS has one method for all; its first argument names the operation.
      const [name, ...rest] = host === 'iOS' ? args : [method, ...args];
      calls.push([name, ...rest.map(read)]);
      return answers[name];
    },
  });
  usePlayer();
  return calls;
}

/** An object that notes every call; a method given in `answers` also runs. */
export function fake<T extends object>(calls: Call[], answers: Partial<T> = {}): T {
  return new Proxy(answers as T, {
    get:
      (methods, name) =>
      (...args: unknown[]) => {
        calls.push([String(name), ...args.map(read)]);
        return (methods as Record<string | symbol, ((...args: unknown[]) => unknown) | undefined>)[name]?.(...args);
      },
  });
}

function read(value: unknown): unknown {
  return typeof value === 'string' && value.startsWith('{') ? JSON.parse(value) : value;
}

function usePlayer(): void {
  const { userData, bagData } = Invoke;
  userData.clearUserInfo();
  Object.assign(userData.getUserInfo(), {
    userId: 77,
    uid: 'account',
    nickname: 'Ann',
    level: 12,
    vip: 3,
    gender: '1',
    createTime: 1_700_000_000_500,
    combat: 900,
    payTotalAmount: 328,
    bCreateRole: 1,
  });
  userData.setGameId(5);
  bagData.mergeBagData({ propMap: { 3: { id: 3, idAlias: '3', num: 250 } } });
  roleFacts.serverName = () => 'server_5';
  useTables({
    pay: [{ id: 8, info: 'Chest', info_upload: 'chest', ios1: 'a.chest', ios2: 'b.chest', ios10: 'h5', android1: 'g' }],
    language_cn: [{ key: 'server_5', CN: '五区' }],
  });
}
