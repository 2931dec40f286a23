/*
 * Shows the result screen with a sample draw, and asks for a settle of 2.2.
 */
import { buildCardPrefab } from '@/economy/draws/reveal/buildCardPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) => {
    node.getComponent(buildCardPrefab)!.init(drawn());
  },
  { settle: 2.2 },
);
