/*
 * Shows the card in the preview with a nine-star unit.
 */
import { cardItem } from '@/units/cells/cardItem';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(cardItem)!.setData({ id: 23401, idAlias: 'h_1', star: 9 }, 0), {
  settle: 1,
});
