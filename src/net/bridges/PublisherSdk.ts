import { overlays } from '../overlays';
import type { LoginCallback } from './bridge';

/** What the bridges share: who waits for the publisher's login. Each has its own `sdkInfo`, null until it succeeds. */
export class PublisherSdk {
  protected static callback: LoginCallback | null = null;
  protected static thisObj: unknown = null;

  /** `answer` hears of every result that the publisher reports from now on. */
  protected static tell(answer: LoginCallback | undefined, target: unknown): void {
    this.callback = answer ?? null;
    this.thisObj = target;
  }

  protected static answer(failure: unknown): void {
    this.callback?.call(this.thisObj, failure);
  }
}

/** For a page without the publisher's script, as bookmarks open it: trying again doesn't help there. */
export const tellWrongPage = (): unknown => overlays.toast('3_login41');

/** What native code or a page hands over as JSON; null when it can't be read. It may be secret: never log it. */
export function parse<T>(json: string): Partial<T> | null {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' ? (value as Partial<T> | null) : null;
  } catch {
    return null;
  }
}
