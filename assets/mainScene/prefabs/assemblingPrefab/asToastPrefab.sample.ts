/*
 * Previews the question with a text key, an empty array and a save key.
 */
import { asToastPrefab } from '@/player/asToastPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(asToastPrefab)!.init('3_common5', [], { saveKey: 'sample' }));
