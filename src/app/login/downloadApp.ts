import { publicValue } from '@/core/publicValue';
import { component } from '@/engine';
import { openBrowser } from '@/net/bridges/openBrowser';
import { Popup } from '@/ui/screens/Popup';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** Where the app can be downloaded. */
    downloadWeb: readonly [address: string];
  }
}

/** Offers the app to those who play in a browser. */
@component('downloadApp')
export class downloadApp extends Popup {
  private address = '';

  start(): void {
    this.address = publicValue('downloadWeb')?.[0] ?? '';
    this.updateUI();
  }

  updateUI(): void {
    this.$ui._labTips.$i18nLabel.init('5_downloadApp_3', [this.address]);
  }

  _onBtnDownloadTouchEnd(): void {
    if (this.address) openBrowser(this.address);
  }
}
