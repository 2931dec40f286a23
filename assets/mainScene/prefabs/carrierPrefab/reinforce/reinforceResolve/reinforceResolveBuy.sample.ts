/*
 * Previews the amount picker with one item and its count.
 */
import { reinforceResolveBuy } from '@/fleet/reinforce/resolve/reinforceResolveBuy';
import { sample } from '../../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(reinforceResolveBuy)!.setData({ id: 7203, num: 75 }));
