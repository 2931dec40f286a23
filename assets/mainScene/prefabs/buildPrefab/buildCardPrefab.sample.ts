import { buildCardPrefab } from '@/economy/draws/reveal/buildCardPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) => {
    const { obj, args, rewards, heroDatas } = drawn();
    node.getComponent(buildCardPrefab)!.init(obj, args, rewards, heroDatas);
  },
  { settle: 2.2 },
);
