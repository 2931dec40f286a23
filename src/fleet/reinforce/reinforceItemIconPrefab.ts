import { CoinTool } from '@/core/CoinTool';
import { DIAMOND } from '@/core/currency';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $reinforceItemIconPrefab: reinforceItemIconPrefab;
  }
}

interface Price {
  id: number;
  num: number;
  /** The player has too few. */
  red?: boolean;
  /** Owned and needed, shown in place of the number. */
  num1?: number;
  num2?: number;
}

const ENOUGH = hex('#2A2926');
const SHORT = hex('#FF0000');

/** A price with its item's icon. The kit has it as `Price`. */
@component('reinforceItemIconPrefab')
export class reinforceItemIconPrefab extends DizaView<Price> {
  protected show({ id, num, red, num1 = 0, num2 }: Price): void {
    const { _itemIconPrefab, _itemNum } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id, isClickShowInfo: true });
    _itemNum.$Label.color = red ? SHORT : ENOUGH;
    if (num2) _itemNum.$Label.string = `${CoinTool.carry(num1)}/${CoinTool.carry(num2)}`;
    else _itemNum.$Label.string = id === DIAMOND ? `${num}` : CoinTool.overLength(num);
  }
}
