import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';
import { reserchHelper } from './reserchHelper';

const KINDS = [
  { text: '7_reserch6', color: hex('#5FD1FF') },
  { text: '7_reserch7', color: hex('#FFC73B') },
  { text: '7_reserch8', color: hex('#FF0000') },
];

/** A kind of output: how likely it is, and the items that it may be. */
@component('reserchDetailScrollviewPrefab')
export class reserchDetailScrollviewPrefab extends Diza {
  setData(row: number, chance: number): void {
    const { _kindName, _itemNum, _scrollview } = this.$ui;
    const { text, color } = KINDS[row];
    _kindName.$i18nLabel.init(text);
    _kindName.$Label.color = _itemNum.$Label.color = color;
    _itemNum.$Label.string = `${chance}%`;
    const items = reserchHelper.getOutputDataByType(row + 1).map((id) => ({ id, isClickShowInfo: true }));
    _scrollview.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }
}
