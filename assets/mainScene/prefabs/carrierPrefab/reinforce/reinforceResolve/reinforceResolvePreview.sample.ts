/*
 * Previews the confirmation with a list of one item.
 */
import { reinforceResolvePreview } from '@/fleet/reinforce/resolve/reinforceResolvePreview';
import { sample } from '../../../../../../tools/preview/sample';

export default sample((node) => node.getComponent(reinforceResolvePreview)!.setData([{ id: 7203, num: 75 }]));
