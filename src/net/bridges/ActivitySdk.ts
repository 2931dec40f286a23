import { logger } from '@/core/Logger';
import type { LoginCallback } from './bridge';
import { hostActivity } from './NativeCallManager';
import { PublisherSdk, parse } from './PublisherSdk';
import { getRoleTexts } from './role';

interface Login {
  uid: string;
  token: string;
}

/** What the Android bridges over the host activity share, where the login gives a token. */
export class ActivitySdk extends PublisherSdk {
  static sdkInfo: Login | null = null;

  static init(callback?: LoginCallback, target?: unknown): void {
    this.tell(callback, target);
    hostActivity.run('login');
  }

  /** Called by native code, with `{uid, token}` after a success. */
  static onLogin(json: string): void {
    const { uid, token } = parse<Login>(json) ?? {};
    if (uid && token) this.sdkInfo = { uid, token };
    else logger.warn('ActivitySdk', 'no login');
    this.answer(!uid || !token);
  }

  static setGameRoleInfo(): void {
    hostActivity.run('submitRoleInfo', JSON.stringify(getRoleTexts()));
  }

  protected static pay(order: object): void {
    hostActivity.run('pay', JSON.stringify(order), JSON.stringify(getRoleTexts()));
  }

  static openBrowser(url: string): void {
    hostActivity.run('openBrowser', url);
  }

  static CopyText(text: string): void {
    hostActivity.run('copyText', text);
  }
}
