import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';

/** The web page of a payment, over the game. */
@component('thirdRechargePrefab')
export class thirdRechargePrefab extends FullScreen {
  static show(url: string): void {
    openScreen<thirdRechargePrefab>('mainScene/prefabs/rechargePrefab/thirdRechargePrefab', 'Canvas', url);
  }

  setData(url: string): void {
    this.$ui._web.$WebView.url = url;
  }
}
