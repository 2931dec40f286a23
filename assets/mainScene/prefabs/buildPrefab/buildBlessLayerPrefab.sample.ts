/*
 * Shows the layer right after initUI, which takes no data.
 */
import { buildBlessLayerPrefab } from '@/economy/draws/senior/buildBlessLayerPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(buildBlessLayerPrefab)!.initUI());
