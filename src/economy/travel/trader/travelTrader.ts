import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import { travelData } from '../travelData';
import './travelTraderItem';

const inWords = (left: number) => ({ str: TimeTool.getStrHHmmss1(left / 1000), params: [] });

/** All that the traders of the day still offer. */
@component('travelTrader')
export class travelTrader extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.TRAVEL_STORE_UPDATE, this.updateUI, this);
    this.updateUI();
  }

  onDestroy(): void {
    AudioMgr.getInstance().playSound('common_quit');
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(travelData.getStoreList());
    countdown(this.$ui._txtRefeshTime, TimeTool.getNextDayServerRefreshTime(), { words: inWords });
  }
}
