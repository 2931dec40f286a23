import { ClaimRow } from '@/bag/ClaimRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { openRecharge } from '@/pay/rechargeScreens';
import { claim } from '@/timed/claim';
import type { OpenServerLvUpEntry } from './openServerLvUpHelper';

/** A level, what it brings and how many players can still claim that. */
@component('openServerLvUpItemPrefab')
export class openServerLvUpItemPrefab extends ClaimRow<OpenServerLvUpEntry> {
  protected show({ lv, showlv, leftNum, reward, ...state }: OpenServerLvUpEntry): void {
    const { _title, _left, _btnReceive, _received, _none, _btnGo } = this.$ui;
    _title.$i18nLabel.init('9_activity_8', [lv, showlv, lv]);
    _left.active = leftNum !== null;
    _left.$i18nLabel.init('9_activity_9', [leftNum ?? 0]);
    _left.$Label.color = hex(leftNum ? '#B9DF1B' : '#7B7B7B');
    this.showClaim(state, [_btnReceive, _received, _none, _btnGo], leftNum !== 0);
    // Who has the level waits for the server's word, and needs no other way to it.
    _btnGo.active &&= showlv < lv;
    this.showRewards(reward, state.isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    // Others may have been quicker.
    claim(this.other!, { id: this.data!.id }, undefined, () => Invoke.Event.emit(EventKeyEnum.OPENSERVERLVUP_REFRESH));
  }

  _onBtnGoTouchEnd(): void {
    openRecharge();
  }
}
