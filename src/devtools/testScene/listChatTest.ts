/*
 * Fills a scroll list with rich texts whose heights are unknown until a cell has drawn them. The
 * popup holds the texts and a second array with one height for each text, and it hands the list
 * functions that read both. When a cell is drawn, its item sets the text, measures it and writes
 * the height into that shared array. A refresh in the next frame then lets the list place its
 * cells by measured heights instead of guesses.
 */
import { random } from 'es-toolkit/compat';
import { component, engine, type Node } from '@/engine';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Diza } from '@/ui/screens/Diza';
import { Popup } from '@/ui/screens/Popup';

const TEXTS = 30;
/** Of texts that were not measured yet. */
const GUESSED = 60;
const BORDER = 10;

/** Lines of text as high as their words make them. */
@component('listChat')
export class listChat extends Popup {
  /**
   * The repeated part has 3 to 22 copies, both ends included, so it is 6 to 44 characters long and
   * the texts differ in how many lines they wrap to.
   */
  private readonly list = Array.from({ length: TEXTS }, (_, i) => {
    return `${i}<color=#00ff00>Rich</color><color=#0fffff>Text</color>${'测试'.repeat(random(3, 22))}`;
  });
  /**
   * Runs parallel to the texts: entry i belongs to text i, and null means not measured yet. Items
   * write into this very array, so it has to be changed in place and not replaced.
   */
  private readonly heightMap: (number | null)[] = this.list.map(() => null);
  private addIndex = 0;

  start(): void {
    // Null and an index past the end both fall back to the guess, while a measured height of 0
    // would stay 0.
    const heightOf = (index: number): number => this.heightMap[index] ?? GUESSED;
    this.$ui._scrollview.$ScrollViewE.setScrollview(() => this.list.length, heightOf, this.cellOf, this);
    this.refresh();
  }

  private cellOf(index: number, list: ScrollViewE): Node {
    const cell = list.takeCell();
    cell.children[0].getComponent(listChatTestItem)!.setString(this.list[index], index, this.heightMap);
    return cell;
  }

  /** The second time with the heights that were measured the first time. */
  private refresh(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.refresh();
    // The popup may be closed before the next frame comes, and its list must not be refreshed
    // then.
    engine.nextFrame(() => this.isValid && $ScrollViewE.refresh());
  }

  _onBtnTouchEnd(): void {
    // Each text goes to the front, so the first press leaves 2, 1, 0 from the top, and the next
    // press puts 5, 4, 3 above them.
    for (let i = 0; i < 3; i++) {
      const added = '添加'.repeat(random(0, 9));
      this.list.unshift(`${this.addIndex++} (添加) <color=#00ff00>添加</color><color=#0fffff>添加</color>${added}`);
      // Moves the heights along with the texts: what stood at 0 stands at 3 after a press, and so
      // does its height. Without this, old texts would be placed by the heights of others.
      this.heightMap.unshift(null);
    }
    this.refresh();
  }
}

/** A line that tells its list how high it is. */
@component('listChatTestItem')
export class listChatTestItem extends Diza {
  private given: [text: string, index: number, heights: (number | null)[]] | null = null;

  setString(text: string, index: number, heights: (number | null)[]): void {
    // Kept because the text can arrive before the item has started; start then draws it. Once
    // started, the item draws at once.
    this.given = [text, index, heights];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.given) return;
    const [text, index, heights] = this.given;
    const { _richtext, _bg } = this.$ui;
    _richtext.$RichText.string = text;
    // Has to follow the setting of the text, since the height comes from what the rich text now
    // holds. A text 100 high gives a node of 100, a background of 90 and an entry of 100.
    this.node.height = _richtext.height;
    _bg.height = _richtext.height - BORDER;
    heights[index] = this.node.height;
  }
}
