/*
 * Previews the flipping chip icon with id 6004, finding the component by its class.
 */
import { cardChipIconFlipPrefab } from '@/units/chips/cardChipIconFlipPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(cardChipIconFlipPrefab)!.setData({ id: 6004 }));
