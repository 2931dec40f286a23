import { isEqual } from 'es-toolkit';
import { Diza } from './Diza';

/**
 * The base of what shows one record: widgets, dialogs and the rows of lists. The record may come before the start or
 * after it, and again with other content; `show` runs once it can be seen.
 *
 *     @component('friendItem')
 *     class friendItem extends DizaView<Friend> {
 *       protected show({ nickname }: Friend) { this.$ui._name.$i18nLabel.string = asName(nickname); }
 *     }
 *
 * `show` runs again whenever something has changed. What the player can choose there is set in `preselect`, which runs once
 * for each record.
 */
export abstract class DizaView<T = unknown, Info = unknown> extends Diza {
  data: T | null | undefined;
  /** What a list adds: the place in the list, the list and what its screen shares with all rows. */
  index = 0;
  datas: readonly T[] = [];
  other: Info | null | undefined;
  /** Spares views of records that nobody changes in place a redrawing for an equal one, such as after each push. */
  protected readonly showsOnlyData: boolean = false;
  private preselected: T | undefined;

  setData(data: T | null | undefined, index = 0, datas: readonly T[] = [], other?: Info | null): void {
    const isShown = this.showsOnlyData && isEqual(data, this.data);
    this.data = data;
    this.index = index;
    this.datas = datas;
    this.other = other;
    if (this.isStarted && !isShown) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    const { data } = this;
    if (!this.isStarted || !this.node.isValid || data === null || data === undefined) return;
    if (this.preselect && !isEqual(data, this.preselected)) {
      this.preselected = data;
      this.preselect(data);
    }
    this.show(data);
  }

  /** Sets what is chosen at first. */
  protected preselect?(data: T): void;

  protected abstract show(data: T): void;
}
