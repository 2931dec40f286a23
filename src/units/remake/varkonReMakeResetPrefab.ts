import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import '@/bag/itemIconPrefab';
import { PopupView } from '@/ui/screens/Popup';

/** What the server calls the preview of a remake's reset. */
const REMAKE = 6;

/** Asks before a unit's remake is undone, and shows what comes back; the screen behind it does it. */
@component('varkonReMakeResetPrefab')
export class varkonReMakeResetPrefab extends PopupView<string> {
  protected show(idAlias: string): void {
    const request = { type: REMAKE, params: [idAlias] };
    ask<{ rewards?: ItemAmount[] } | undefined>('game.commonViewHandler.back', request, (result) => {
      if (!this.isValid) return;
      const rewards = explained(result?.rewards ?? []);
      this.$ui._scrollview1.$ScrollViewE.initScrollview(rewards, 'itemIconPrefab');
    });
  }

  _onBtn_qureTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.REMAKE_RESETUPDATE);
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
