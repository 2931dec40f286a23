import type { guideHelpPrefab } from '@/player/guide/guideHelpPrefab';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent<guideHelpPrefab>('guideHelpPrefab')!.setData(1, 0));
