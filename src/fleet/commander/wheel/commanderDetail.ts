import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';

export interface DetailLine {
  /** The attribute. */
  atr: string;
  num: number;
  /** What the next step adds. */
  gain?: number;
}

/** An attribute that a study raises, with what the next step adds where there is room for it. */
@component('commanderDetail')
export class commanderDetail extends DizaView<DetailLine> {
  protected show({ atr, num, gain = 0 }: DetailLine): void {
    const { _img, _name, _addNum, _nextAddNum, _greenBg } = this.$ui;
    const inWords = (value: number) => (value > 0 ? `+${Invoke.PropertyMgr.getDatasByAttrRate(atr, value)}` : '0');
    showAttribute(atr, _img, _name);
    _addNum.$Label.string = inWords(num);
    if (!_nextAddNum) return;
    _nextAddNum.active = _greenBg.active = gain > 0;
    _nextAddNum.$Label.string = inWords(gain);
  }
}
