/*
 * Previews the tip dialog with a text key, item 1013 and five of it, handed straight to setData.
 */
import { tipsPrefab } from '@/bag/tipsPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(tipsPrefab)!.setData({ strTip: '3_common5', itemId: 1013, num: 5 }));
