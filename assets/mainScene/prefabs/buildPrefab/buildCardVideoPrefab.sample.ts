/*
 * Hands a sample draw to buildCardVideoPrefab, with no settle time of its own.
 */
import { buildCardVideoPrefab } from '@/economy/draws/reveal/buildCardVideoPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  node.getComponent(buildCardVideoPrefab)!.setData(drawn());
});
