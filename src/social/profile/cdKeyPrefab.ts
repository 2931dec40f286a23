/*
 * Sends the code typed into the field, without the blanks around it, to the server for its
 * rewards.
 */
import { requestRewards } from '@/bag/requestRewards';
import { throttle } from '@/core/GameDecorator';
import { component } from '@/engine';
import { keepFromLogs } from '@/net/Messenger';
import { Popup } from '@/ui/screens/Popup';

const ROUTE = 'game.exchangeHandler.codeReceive';
keepFromLogs(ROUTE, 'exchangeCode');

/** Redeems gift codes, one after another. */
@component('cdKeyPrefab')
export class cdKeyPrefab extends Popup {
  _onBtnSendTouchEnd(): void {
    const exchangeCode = this.$ui._editCode.$EditBox.string.trim();
    if (exchangeCode) this.redeem(exchangeCode);
  }

  /**
   * Throttled here and not in the touch handler, so that a touch with an empty field does not
   * count.
   */
  @throttle(1000)
  private redeem(exchangeCode: string): void {
    requestRewards(ROUTE, { exchangeCode });
  }
}
