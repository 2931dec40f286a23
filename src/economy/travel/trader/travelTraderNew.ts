import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { endMove } from '../events/showEvent';
import { travelData } from '../travelData';
import './travelTraderItem';

/** A trader whom the token has met; the move goes on when the player leaves. */
@component('travelTraderNew')
export class travelTraderNew extends DizaView<{ eventId: number }> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.TRAVEL_STORE_UPDATE, this.updateUI, this);
    super.start();
  }

  protected show({ eventId }: { eventId: number }): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(travelData.getStoreNewItemList(eventId));
  }

  _onMaskTouchEnd(): void {
    this.leave();
  }

  _onBtnCloseTouchEnd(): void {
    this.leave();
  }

  private leave(): void {
    AudioMgr.getInstance().playSound('common_quit');
    this.node.destroy();
    endMove();
  }
}
