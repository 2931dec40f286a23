import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';

/** The web page of a payment, over the game until something has been paid. */
@component('thirdRechargePrefab')
export class thirdRechargePrefab extends FullScreen {
  static show(url: string): void {
    openScreen<thirdRechargePrefab>('mainScene/prefabs/rechargePrefab/thirdRechargePrefab', 'Canvas', url);
  }

  start(): void {
    EventManager.Event.on(EventKeyEnum.recharge_succ, () => this.node.destroy(), this);
  }

  setData(url: string): void {
    this.$ui._web.$WebView.url = url;
  }
}
