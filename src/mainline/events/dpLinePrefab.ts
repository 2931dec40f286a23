/*
 * Keeps one row of letters and moves its light along them. A tap turns this row and its
 * neighbours, which are found among the siblings by their numeric names, and then asks for a check
 * of the whole lock. DPLINE_SHIELD_CLICK ends all that by locking the button.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type NodeData, Prefab } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { dpLineItemPrefab } from './dpLineItemPrefab';

/** A row of the code lock: its button lights the next letter, here and in the rows above and below. */
@component('dpLinePrefab')
export class dpLinePrefab extends Diza {
  letter: NodeData | null = null;

  /** The letter that is lit. */
  _index = 0;
  _length = 0;
  /** Taps do nothing. */
  _mask = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.DPLINE_SHIELD_CLICK, () => this.setMask(), this);
  }

  initUI(places: readonly number[], letters: string, start: string): void {
    const { _layer, _move } = this.$ui;
    // The start has to be one of the letters, or no item would count as lit.
    this._index = letters.indexOf(start);
    this._length = places.length;
    for (const [i, x] of places.entries()) {
      const node = Prefab.within(this.letter!).instantiate();
      node.name = `${i}`;
      _layer.addChild(node);
      node.x = x;
      node.getComponent(dpLineItemPrefab)!.initUI(letters[i], start);
    }
    _layer.width = 350 + 150 * (places.length - 3);
    _move.x = places.at(-1)! + 0.8 * _move.width;
  }

  setMask(isLocked = true): void {
    this._mask = isLocked;
  }

  private get lit(): dpLineItemPrefab {
    return this.$ui._layer.getChildByName(`${this._index}`)!.getComponent(dpLineItemPrefab)!;
  }

  getSelectStr(): string {
    return this.lit._labbel;
  }

  upDateSp(): void {
    // The old letter goes dark before the index moves, because lit looks it up by the index.
    this.lit.showLigntSp(false);
    // With three letters the light goes from 0 to 1 to 2 and back to 0.
    this._index = (this._index + 1) % this._length;
    this.lit.showLigntSp(true);
  }

  _onMoveTouchEnd(): void {
    if (this._mask) return;
    const row = Number(this.node.name);
    // The top row looks for a neighbour named -1, finds none and turns just itself and row 1.
    for (const near of [row, row - 1, row + 1]) {
      this.node.parent?.getChildByName(`${near}`)?.getComponent(dpLinePrefab)?.upDateSp();
    }
    Invoke.Event.emit(EventKeyEnum.DPLINE_CHECK_WIN);
  }
}
