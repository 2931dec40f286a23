import { device } from './device';

declare global {
  /** What the shell around a native build offers to the game. */
  interface NativeShell {
    /** Calls a static method of a native class. */
    callStatic(className: string, method: string, args: readonly string[]): string | number | null | undefined;
  }
  /** The native shell sets this before the scripts run. */
  var nativeShell: NativeShell | undefined;
  /** What native code may call, by name. */
  var nativeTargets: Record<string, object> | undefined;
}

/**
 * A class of the native shell. On other systems than its own nothing is called and the answers are empty:
 *
 *     const activity = new NativeClass('Android', 'HostActivity');
 *     activity.run('showToast', 'Hello');
 *     const version = activity.number('getAppVersion');
 */
export class NativeClass {
  constructor(
    private readonly os: 'Android' | 'iOS',
    private readonly name: string,
  ) {}

  run(method: string, ...args: string[]): void {
    this.call(method, args);
  }

  text(method: string, ...args: string[]): string {
    return String(this.call(method, args) ?? '');
  }

  number(method: string, ...args: string[]): number {
    return Number(this.call(method, args) ?? 0);
  }

  private call(method: string, args: string[]): string | number | null | undefined {
    if (!device.isNative || device.os !== this.os) return undefined;
    return globalThis.nativeShell?.callStatic(this.name, method, args);
  }
}

/** Lets native code call a class by its name: `openToNative({ PomRaSDKHelper })`. */
export function openToNative(classes: Record<string, object>): void {
  globalThis.nativeTargets = { ...globalThis.nativeTargets, ...classes };
}
