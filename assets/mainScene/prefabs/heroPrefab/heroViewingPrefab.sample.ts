/*
 * Opens the art viewer in the preview; its `setData` takes a bare id.
 */
import { heroViewingPrefab } from '@/units/handbook/heroViewingPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(heroViewingPrefab)!.setData(23401));
