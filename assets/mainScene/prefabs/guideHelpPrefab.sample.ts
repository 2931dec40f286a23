/*
 * Previews the help screen by calling setData(1, 0) on its component.
 */
import type { guideHelpPrefab } from '@/guidance/guide/guideHelpPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent<guideHelpPrefab>('guideHelpPrefab')!.setData(1, 0));
