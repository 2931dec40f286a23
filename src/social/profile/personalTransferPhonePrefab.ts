import { component } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { showTip } from '@/net/bridges/WxHost';
import { PopupView } from '@/ui/screens/Popup';

const NO_CLIPBOARD = '当前微信版本过低，无法使用复制功能，请升级到最新微信版本后重试。';

/** Gives the account's id to players whose phone is bound to another one, for the support to move it. */
@component('personalTransferPhonePrefab')
export class personalTransferPhonePrefab extends PopupView<string> {
  protected show(uid: string): void {
    this.$ui._text.$i18nLabel.init('6_wc_10005', [uid]);
  }

  _onBtnCopyTouchEnd(): void {
    if (globalThis.wx?.setClipboardData) VLWChatSDKHelper.wechatCopy(this.data ?? '');
    else showTip(NO_CLIPBOARD);
  }
}
