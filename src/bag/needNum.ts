import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { ItemAmount } from './ItemAmount';
import { showItemPicture } from './itemPicture';

declare module '@/engine/core/node' {
  interface Node {
    readonly $needNum: needNum;
  }
}

interface Need extends Partial<ItemAmount> {
  id: number;
  /** Also shows how many the player has. */
  showNeedNum?: boolean;
  /** The colours for enough and for too few; one alone changes nothing. */
  normalColor?: string;
  lessColor?: string;
}

/** The price beside a button. The kit has it as `NeedNum`. */
@component('needNum')
export class needNum extends DizaView<Need> {
  protected show({ id, num = 0, showNeedNum, normalColor, lessColor }: Need): void {
    const { _icon, _labNum } = this.$ui;
    showItemPicture(_icon.$Sprite, id, true);
    const owned = Invoke.Bag.getPropertyCount(id);
    _labNum.$Label.string = (showNeedNum ? `${CoinTool.carry(owned)}/` : '') + CoinTool.carry(num);
    if (normalColor && lessColor) _labNum.$Label.color = hex(owned >= num ? normalColor : lessColor);
  }
}
