/*
 * Compares two ways to fill cells, with one array of texts behind a horizontal and a vertical
 * list. The horizontal list loads the item's prefab into a new cell and sets the text once that is
 * there; the vertical one relies on an item that the cell already contains. Both start empty, and
 * the buttons write the texts and refresh both lists.
 */
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Popup } from '@/ui/screens/Popup';
import './listTestItem';

const ITEM = 'testScene/prefabs/listTestItem';
const COUNT = 100;
const SHOWN = 10;
const [WIDTH, HEIGHT] = [120, 80];

/** The same texts in a row, whose cells load what they show, and in a column. */
@component('listTest')
export class listTest extends Popup {
  private readonly list: string[] = [];

  start(): void {
    const { _scrollviewH, _scrollviewV } = this.$ui;
    // Read anew at each call, so the lists learn of the growth from 0 to 100 with a refresh and
    // need no new setup.
    const count = (): number => this.list.length;
    _scrollviewH.$ScrollViewE.setScrollview(count, () => WIDTH, this.loadCell, this);
    _scrollviewV.$ScrollViewE.setScrollview(count, () => HEIGHT, this.makeCell, this);
  }

  private loadCell(index: number, list: ScrollViewE): Node {
    const text = this.list[index];
    const used = list.dequeueCell();
    // A used cell has its item from the first load, so a new text is enough.
    if (used) {
      used.children[0].$listTestItem.setData(text);
      return used;
    }
    const cell = list.newCell();
    // The item doesn't exist until the prefab is loaded, so its text is set in the callback, with
    // the value looked up when the cell was asked for.
    Invoke.Loader.loadPrefab(ITEM, cell, (item) => item.$listTestItem.setData(text));
    return cell;
  }

  private makeCell(index: number, list: ScrollViewE): Node {
    const cell = list.takeCell();
    cell.children[0].$listTestItem.setData(this.list[index]);
    return cell;
  }

  _onBtnResetListNumTouchEnd(): void {
    this.reset((i) => String(i));
    // Comes after the refresh within reset: before the first press the lists are empty and have no
    // index 10 to scroll to.
    for (const { $ScrollViewE } of this.lists) $ScrollViewE.scrollToIndex(SHOWN);
  }

  _onBtnResetListStrTouchEnd(): void {
    this.reset((i) => `str${i}`);
  }

  private get lists(): Node[] {
    return [this.$ui._scrollviewH, this.$ui._scrollviewV];
  }

  private reset(textOf: (i: number) => string): void {
    // Overwrites by index, so that pressing again replaces the 100 texts instead of adding to
    // them.
    for (let i = 0; i < COUNT; i++) this.list[i] = textOf(i);
    for (const { $ScrollViewE } of this.lists) $ScrollViewE.refresh();
  }
}
