import { whenOutdated } from '@/net/missed';
import { Diza } from './Diza';
import { DizaView } from './DizaView';

/** The base of pages and dialogs: those that have an `updateUI` are drawn anew when an answer got lost. */
export abstract class Screen extends Diza {
  protected updateUI?(): void;

  override __preload(): void {
    super.__preload();
    if (this.updateUI) whenOutdated(this, this.updateUI);
  }
}

/** The same for those that show one record; those that players type into say `showsOnlyData`, and are not drawn anew. */
export abstract class ScreenView<T = unknown, Info = unknown> extends DizaView<T, Info> {
  override __preload(): void {
    super.__preload();
    if (!this.showsOnlyData) whenOutdated(this, this.updateUI);
  }
}
