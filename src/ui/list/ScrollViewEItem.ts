import { component } from '@/engine';
import { DizaView } from '../screens/DizaView';

/**
 * What a screen hands to every row with its data: any value. The default row draws through the two callbacks;
 * further fields, such as the selected index, are shared by the screen and all rows and survive refreshes.
 */
export interface ScrollViewOtherInfo<T = unknown> {
  // biome-ignore lint/suspicious/noExplicitAny: each screen keeps its own
  [extra: string]: any;
  cbUpdateUI?(item: ScrollViewEItem, data: T, index: number, datas: readonly T[], otherInfo: this): void;
  /** The row itself was tapped. */
  cbClick?(item: ScrollViewEItem, data: T, index: number, datas: readonly T[], otherInfo: this): void;
}

/** The default row of a list: its screen fills it, see `ScrollViewE.setDefaultItemDatas`. */
@component('ScrollViewEItem')
export class ScrollViewEItem extends DizaView<unknown, ScrollViewOtherInfo> {
  protected show(data: unknown): void {
    const { index, datas, other } = this;
    if (data) other?.cbUpdateUI?.(this, data, index, datas, other);
  }

  _onTouchEnd(): void {
    const { data, index, datas, other } = this;
    if (this.node.isValid) other?.cbClick?.(this, data, index, datas, other);
  }
}
