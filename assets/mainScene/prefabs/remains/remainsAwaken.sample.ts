/*
 * Previews the awakening result for the pilot alias js_8103.
 */
import { remainsAwaken } from '@/fleet/relic/remainsAwaken';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(remainsAwaken)!.setData({ pilotIdAlias: 'js_8103' }));
