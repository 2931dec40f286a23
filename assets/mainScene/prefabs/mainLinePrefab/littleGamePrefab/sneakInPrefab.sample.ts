/*
 * Opens the sneak in game for one event at position 1, branch 0.
 */
import { sneakInPrefab } from '@/mainline/events/sneakInPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(sneakInPrefab)!.init({ id: 110021, pos: 1, branch: 0 }));
