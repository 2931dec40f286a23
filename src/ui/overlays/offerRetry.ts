import type { Component } from '@/engine';
import { Confirm } from './Confirm';

/** For what a screen must not lose after a failed request: another try, or the screen closes. */
export function offerRetry(screen: Component, retry: () => void): void {
  if (!screen.isValid) return;
  Confirm.show({
    strTip: 'request_retry',
    cbClickL: () => screen.node.destroy(),
    cbClickR: () => screen.isValid && retry(),
  });
}
