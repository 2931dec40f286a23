import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { ELEMENT_POOLS } from '@/economy/draws/buildHelper';
import { costOf } from '@/economy/draws/drawPrice';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';

const ELEMENT_DRAW = 'mainScene/prefabs/buildPrefab/buildDrawElementalPrefab';

/** The element pools: what the player has for each of them, and the way to their draw. */
@component('buildAttributePrefab')
export class buildAttributePrefab extends Diza {
  start(): void {
    this.$ui._btnDraw.$Reminder.refreshReminder(Red.BuildAttribute);
    for (const [i, pool] of ELEMENT_POOLS.entries()) {
      const ticket = costOf(pool).one_costitem?.[0];
      if (ticket) this.$ui[`_ticket${i + 1}`].$itemNum.setData({ id: ticket.id });
    }
    this.showCurrency();
  }

  onEnable(): void {
    if (this.isStarted) this.showCurrency();
  }

  private showCurrency(): void {
    Invoke.Event.emit(EventKeyEnum.BUILD_SELECT, { id: ELEMENT_POOLS[0] }, this.node);
  }

  _onBtnDrawTouchEnd(): void {
    openScreen(ELEMENT_DRAW, 'Canvas');
  }
}
