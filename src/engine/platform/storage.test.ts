/*
 * Loads the store against a fake page whose localStorage rejects writes, and checks that the
 * refused text hides the old one until it is removed.
 */
import { expect, it, vi } from 'vitest';

it('keeps what a full device refuses to store for as long as the program runs', async () => {
  const kept = new Map([['speed', '1']]);
  const localStorage = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem() {
      throw new DOMException('full', 'QuotaExceededError');
    },
    removeItem: (key: string) => kept.delete(key),
  };
  vi.stubGlobal('window', { localStorage });
  vi.resetModules();
  // The store is picked while its module loads, so the stub must already be in place.
  const { storage } = await import('./storage');
  vi.unstubAllGlobals();
  expect([storage.setItem('speed', '2'), storage.getItem('speed')]).toEqual([false, '2']);
  storage.removeItem('speed');
  expect(storage.getItem('speed')).toBeNull();
});
