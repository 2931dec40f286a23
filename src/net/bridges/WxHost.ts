/*
 * Wraps what the chat app offers a mini game: restart, updates, sharing, service chat, clipboard
 * and launch data. Almost every host call is optional, so an older app skips the feature or shows
 * a tip instead of failing. `checkForUpdate` is the entry that sets up sharing and then watches
 * for a new version. Sharing draws on `imgParams`, which is loaded once from the game's server and
 * then reused.
 */
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { device } from '@/engine/platform/device';
import { PublisherSdk } from './PublisherSdk';

interface Modal {
  title: string;
  content: string;
  showCancel?: boolean;
  confirm?(): void;
}

interface UpdateManager {
  onCheckForUpdate(checked: (result: { hasUpdate: boolean }) => void): void;
  onUpdateReady(ready: () => void): void;
  onUpdateFailed(failed: () => void): void;
  applyUpdate(): void;
}

declare global {
  interface MiniGameHost {
    getDeviceInfo(): { brand?: string; model?: string; system?: string };
    getNetworkType(options: { success(result: { networkType: string }): void }): void;
    getLaunchOptionsSync(): { scene?: number };
    getEnterOptionsSync(): object;
    getUpdateManager(): UpdateManager;
    restartMiniProgram(options: object): void;
    clearStorage(options: { success(): void }): void;
    setClipboardData(options: { data: string }): void;
    showModal(options: Omit<Modal, 'confirm'> & { success(result: { confirm: boolean }): void }): void;
    openCustomerServiceConversation(options: CustomerServiceCard): void;
    requestMidasPayment: unknown;
    showShareMenu(options: { withShareTicket: boolean; menus: string[] }): void;
    onShareAppMessage(share: () => { imageUrlId: string; imageUrl: string }): void;
    onShareTimeline(share: () => object): void;
  }
}

interface CustomerServiceCard {
  showMessageCard: boolean;
  sendMessageTitle?: string;
  sendMessageImg?: string;
}

const TIP = '提示';
export const TOO_OLD = '当前微信版本过低，无法使用该功能，请升级到最新微信版本后重试。';
const CARD_PICTURE = `${deployment.fileServer}/gameToApp.jpg`;
/** The width of the host's menu button. */
export const MENU_BUTTON = 150;

export function showModal({ confirm, ...modal }: Modal): void {
  // The host reports both buttons through `success`; `confirm` is taken out of the options and
  // called just for the confirming one. Closing the dialog otherwise has no effect.
  globalThis.wx?.showModal?.({ ...modal, success: (result) => result.confirm && confirm?.() });
}

/**
 * `more` is spread last, so a caller can replace even the title.
 */
export const showTip = (content: string, more?: Partial<Modal>): void => showModal({ title: TIP, content, ...more });

/** What the chat app around the mini game does for it. Older apps lack parts of it. */
export class WxHost extends PublisherSdk {
  /**
   * Holds until the host has answered `getNetworkType`, and for good where the host can't tell.
   */
  static networkType = '4g';
  /** The addresses of the share pictures by their ids. */
  static imgParams: Record<string, string> = {};

  static getNetworkType(): void {
    globalThis.wx?.getNetworkType?.({
      success: ({ networkType }) => {
        this.networkType = networkType;
      },
    });
  }

  static restartMiniProgram(): void {
    if (globalThis.wx?.restartMiniProgram) globalThis.wx.restartMiniProgram({});
    else showTip('当前微信版本过低，无法自动重开小游戏，请升级到最新微信版本后重试。');
  }

  /** Moves a button at the top right clear of the host's menu button. */
  static specialNodeRightSapce(node: Node, space?: number): void {
    if (!AppConst.isWxGame()) return;
    // A `space` of 0 counts as not given and becomes the width of the menu button.
    const width = space || MENU_BUTTON;
    const widget = node.transform?.widget;
    // A node with a widget gets a wider right margin, 20 becoming 170; one without moves left,
    // from x 300 to 150. Both add to the present value, so a second call on the same node moves it
    // again.
    if (widget) widget.right = (widget.right ?? 0) + width;
    else node.x -= width;
  }

  /** With `showCard` the player first learns of the card that the conversation will hold. */
  static openCustomerServiceConversation(showCard = false): void {
    const { wx } = globalThis;
    // An older app ends here without a tip; payments test for the same call themselves.
    if (!wx?.openCustomerServiceConversation) return;
    if (!showCard) {
      wx.openCustomerServiceConversation({ showMessageCard: false });
      return;
    }
    const title = i18nMgr._getLabel('6_gameToApp_10001');
    showModal({
      title,
      content: i18nMgr._getLabel('6_gameToApp_10002'),
      showCancel: false,
      // The conversation opens on the player's confirmation. The dialog's title is used again as
      // the title of the card.
      confirm: () =>
        wx.openCustomerServiceConversation?.({
          showMessageCard: true,
          sendMessageTitle: title,
          sendMessageImg: CARD_PICTURE,
        }),
    });
  }

  /** Offers a newer version of the game, and lets the player share it. */
  static checkForUpdate(): void {
    if (!device.isMiniGame) return;
    // Sharing is set up before the update manager is looked for, so an app without a manager can
    // still share.
    this.setWxShowShareMenu();
    this.setWxShareAppMessage();
    this.setWxShareTimeline();
    const manager = globalThis.wx?.getUpdateManager?.();
    if (!manager) {
      showTip(TOO_OLD);
      return;
    }
    // The listeners for a finished or failed download are added once the host has said that there
    // is an update.
    manager.onCheckForUpdate(({ hasUpdate }) => {
      if (!hasUpdate) return;
      manager.onUpdateReady(() =>
        showModal({
          title: '更新提示',
          content: '新版本已经准备好了，点击确定更新!',
          showCancel: false,
          // Applying the update is left to the player's confirmation; the dialog offers no cancel
          // button.
          confirm: () => manager.applyUpdate(),
        }),
      );
      manager.onUpdateFailed(() =>
        showModal({
          title: '新的版本下载失败',
          content: '请重新打开，如出现异常，请您删除当前小程序，重新搜索打开',
        }),
      );
    });
  }

  static setWxShowShareMenu(): void {
    globalThis.wx?.showShareMenu?.({ withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
  }

  /** Sharing with friends shows one of the pictures that the game's server lists. */
  static setWxShareAppMessage(): void {
    const { wx } = globalThis;
    if (!wx?.onShareAppMessage || !AppConst.APPWX_IMGSHAREURL) return;
    // Picks a picture at the moment of sharing, so each share can show another one.
    const register = () => wx.onShareAppMessage?.(() => this.share());
    // Pictures that were loaded before are used again without a second request.
    if (Object.keys(this.imgParams).length) {
      register();
      return;
    }
    Invoke.Http.getRequest<Record<string, string>>(AppConst.APPWX_IMGSHAREURL, {}, (_, pictures) => {
      // With no reply or an empty list nothing is registered, and `imgParams` stays empty, so a
      // later call asks the server again.
      if (!pictures || !Object.keys(pictures).length) return;
      this.imgParams = pictures;
      register();
      this.setWxShareTimeline();
    });
  }

  static setWxShareTimeline(): void {
    globalThis.wx?.onShareTimeline?.(() => {
      // Fires when the host asks for the content of the share; the empty object names no title or
      // picture.
      EventManager.Event.emit(EventKeyEnum.WXBINDSHAREREWARD);
      return {};
    });
  }

  private static share() {
    // The id is drawn once and used for the address too, so both belong to the same picture.
    const imageUrlId = this.getWxShowSharePic();
    EventManager.Event.emit(EventKeyEnum.WXBINDSHAREREWARD);
    return { imageUrlId, imageUrl: this.imgParams[imageUrlId] ?? '' };
  }

  /** The id of a picture by chance; the last of several is never shown. */
  static getWxShowSharePic(): string {
    const ids = Object.keys(this.imgParams);
    // With three ids, a random 0.9 gives 0.9 × 2 = 1.8, so index 1. A single id gives index 0. An
    // empty list finds nothing at either index and falls through to the empty text.
    return ids[Math.floor(Math.random() * (ids.length - 1))] ?? ids[0] ?? '';
  }

  static getLaunchParam(): object {
    // Outside the mini game, or where the host can't tell, this is an empty object, so callers
    // needn't test for null.
    const options = (device.isMiniGame && globalThis.wx?.getEnterOptionsSync?.()) || {};
    if (device.isMiniGame) logger.log(this, '小程序启动参数', options);
    return options;
  }

  static getLaunchScene(): number | undefined {
    return device.isMiniGame ? globalThis.wx?.getLaunchOptionsSync?.().scene : undefined;
  }

  static clearCache(): void {
    if (!device.isMiniGame) return;
    // The restart waits for the host's success and for the player's confirmation, so the old game
    // goes on until then.
    globalThis.wx?.clearStorage?.({
      success: () =>
        showTip('清理缓存成功，请重新进入小程序', {
          showCancel: false,
          confirm: () => globalThis.wx?.restartMiniProgram?.({}),
        }),
    });
  }

  static wechatCopy(text: string): void {
    globalThis.wx?.setClipboardData?.({ data: text });
  }
}
