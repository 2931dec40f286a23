/*
 * Previews a single attribute row from two attribute values and the number 1.
 */
import { card_property_item } from '@/units/results/card_property_item';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(card_property_item)!.setData({ atk: 1_320, hpMax: 12_400 }, 1));
