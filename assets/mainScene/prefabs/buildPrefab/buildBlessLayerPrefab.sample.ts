import { buildBlessLayerPrefab } from '@/economy/draws/buildBlessLayerPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildBlessLayerPrefab)!.initUI());
