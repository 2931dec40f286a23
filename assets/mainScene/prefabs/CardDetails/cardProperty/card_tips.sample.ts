/*
 * Previews the tip dialog with type 1 and the number 7.
 */
import { card_tips } from '@/units/results/card_tips';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(card_tips)!.setData({ type: 1, num: 7 }));
