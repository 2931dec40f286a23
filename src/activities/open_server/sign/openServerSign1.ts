import { component } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { Popup } from '@/ui/screens/Popup';
import { openServerSignHelper } from './openServerSignHelper';
import './openServerSignItem';

/** The days of a new player, when they come by themselves. */
@component('openServerSign1')
export class openServerSign1 extends Popup {
  start(): void {
    onUserChange(this, ['openServerSignData'], this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._days.$ScrollViewE.setScrollviewDatas(openServerSignHelper.getConfigData());
  }
}
