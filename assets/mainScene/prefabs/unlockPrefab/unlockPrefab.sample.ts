/*
 * Opens the dialog in previews by calling `setData(1020)` on its component.
 */
import { unlockPrefab } from '@/player/unlockPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(unlockPrefab)!.setData(1020));
