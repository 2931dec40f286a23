import { component } from '@/engine';
import { Diza } from '../Diza';

/**
 * What a screen hands to every row with its data: any value. The default row draws through the two callbacks;
 * further fields, such as the selected index, are shared by the screen and all rows and survive refreshes.
 */
export interface ScrollViewOtherInfo<T = unknown> {
  cbUpdateUI?(item: ScrollViewEItem, data: T, index: number, datas: readonly T[], otherInfo: this): void;
  // biome-ignore lint/suspicious/noExplicitAny: each screen keeps its own
  [extra: string]: any;
  /** The row itself was tapped. */
  cbClick?(item: ScrollViewEItem, data: T, index: number, datas: readonly T[], otherInfo: this): void;
}

/** The default row of a list: its screen fills it, see `ScrollViewE.setDefaultItemDatas`. */
@component('ScrollViewEItem')
export class ScrollViewEItem extends Diza {
  is_start = false;
  data: unknown = null;
  index = 0;
  datas: readonly unknown[] = [];
  other: ScrollViewOtherInfo | null | undefined = null;

  setData(data: unknown, index: number, datas: readonly unknown[], other?: ScrollViewOtherInfo | null): void {
    Object.assign(this, { data, index, datas, other });
    if (this.is_start) this.updateUI();
  }

  start(): void {
    this.is_start = true;
    this.updateUI();
  }

  updateUI(): void {
    const { data, index, datas, other } = this;
    if (this.is_start && data && other && this.node.isValid) other.cbUpdateUI?.(this, data, index, datas, other);
  }

  _onTouchEnd(): void {
    const { data, index, datas, other } = this;
    if (this.node.isValid) other?.cbClick?.(this, data, index, datas, other);
  }
}
