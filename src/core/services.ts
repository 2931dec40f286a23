/**
 * The managers and stores that `AppMain.Invoke` offers. Each feature adds its own members where it defines them:
 *
 *     declare module '@/core/services' { interface Services { Bag: BagManager } }
 *     provide('Bag', () => new BagManager());
 */
// biome-ignore lint/suspicious/noEmptyInterface: every feature merges its members in
export interface Services {}

/** The service locator: each member is made at its first use and lives for the whole run. */
export const Invoke = {} as Services;

export function provide<K extends keyof Services>(name: K, make: () => Services[K]): void {
  Object.defineProperty(Invoke, name, {
    configurable: true,
    enumerable: true,
    get() {
      const value = make();
      Object.defineProperty(Invoke, name, { value, configurable: true, enumerable: true });
      return value;
    },
  });
}
