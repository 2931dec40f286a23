/*
 * Previews the map transition with a callback that does nothing.
 */
import { mapTransition } from '@/mainline/screens/mapTransition';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(mapTransition)!.setData(() => {}));
