/*
 * Asks for a code by text message and then binds the phone with it through VLWChatSDKHelper. A
 * reply that grants a code starts a countdown on the send button, and sending stays blocked until
 * showWait clears waitsUntil. A number bound elsewhere leads to the transfer screen instead.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { personalTransferPhonePrefab } from './personalTransferPhonePrefab';

const TRANSFER = 'mainScene/prefabs/personalSetting/personalTransferPhonePrefab';
const COOL_DOWN = 60_000;
/** The publisher's error for a number that belongs to another account. */
const BOUND_ELSEWHERE = 40017;

/**
 * Eleven digits: a 1, then one from 3 to 9, then nine more.
 */
export const checkPhone = (phone: string): boolean => /^1[3-9]\d{9}$/.test(phone);

/** Binds a mobile phone to the publisher's account in the mini game. */
@component('personalBindPhonePrefab')
export class personalBindPhonePrefab extends Popup {
  /** On the server's clock: when the next code may be asked for. */
  private waitsUntil = 0;

  _onBtnSendTouchEnd(): void {
    if (this.waitsUntil) return;
    const phone = this.readPhone();
    if (phone) VLWChatSDKHelper.sendSMS(phone, (reply) => this.sent(reply));
  }

  /**
   * The reply can come after the popup was closed, and this method works on its nodes.
   */
  @isComponentValid()
  private sent({ data, error }: Parameters<Parameters<typeof VLWChatSDKHelper.sendSMS>[1]>[0]): void {
    if (data?.expires_in) {
      this.waitsUntil = Invoke.userData.getServerTime() + COOL_DOWN;
      // Five looks a second keep the label close to the clock; the call below fills it without
      // waiting for the first.
      this.schedule(this.showWait, 0.2);
      this.showWait();
    } else if (error?.id === BOUND_ELSEWHERE) {
      this.node.destroy();
      openScreen<personalTransferPhonePrefab>(TRANSFER, 'Canvas', VLWChatSDKHelper.sdkInfo?.uid ?? '');
    } else TooltipText.show(error?.message ?? '');
  }

  private showWait(): void {
    // Rounded up, so 59,400 ms left show as 60 and a single one as 1; the button is free again
    // only when nothing is left.
    const left = Math.ceil((this.waitsUntil - Invoke.userData.getServerTime()) / 1000);
    const { $i18nLabel } = this.$ui._sendLabel;
    if (left > 0) {
      $i18nLabel.init('6_wc_10008', [left]);
      return;
    }
    this.waitsUntil = 0;
    this.unschedule(this.showWait);
    $i18nLabel.init('6_wc_10004');
  }

  _onBtnBindTouchEnd(): void {
    const phone = this.readPhone();
    if (!phone) return;
    const code = this.$ui._editCode.$EditBox.string.trim();
    if (!code) {
      TooltipText.i18nShow('6_wc_10007');
      return;
    }
    VLWChatSDKHelper.bindPhone(phone, code, ({ data, error }) => {
      if (data?.status === 'success') TooltipText.i18nShow('6_wc_10009');
      else TooltipText.show(error?.message ?? '');
    });
  }

  /** What was typed, if it can be a number; else the player is told. */
  private readPhone(): string | null {
    const phone = this.$ui._editPhone.$EditBox.string;
    if (checkPhone(phone)) return phone;
    TooltipText.i18nShow('6_wc_10006');
    return null;
  }
}
