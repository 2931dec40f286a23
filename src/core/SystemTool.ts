import { clipboard } from '@/engine/platform/clipboard';
import { device } from '@/engine/platform/device';
import { logger } from './Logger';
import { pageQuery } from './pageQuery';

/** What the page and the system around the game offer. */
export class SystemTool {
  /** The decoded value of a parameter of the page address; null without one and outside browsers. */
  static getUrlParamValue(name: string): string | null {
    return pageQuery(name);
  }

  /** "web", on native phone builds "android" or "ios". */
  static getPlatform(): string | undefined {
    if (!device.isNative) return 'web';
    return device.os === 'other' ? undefined : device.os.toLowerCase();
  }

  static copyToClipBoard(text: string): void {
    logger.log('SystemTool', clipboard.copy(text) ? '已经复制到剪贴板' : '复制到剪贴板失败');
  }

  /** Fills "{0}", "{1}", … one after another; a value may hold a later placeholder. */
  static formatString(text: string, args: readonly unknown[]): string {
    return args.reduce<string>((filled, arg, i) => filled.replaceAll(`{${i}}`, () => String(arg)), text);
  }
}
