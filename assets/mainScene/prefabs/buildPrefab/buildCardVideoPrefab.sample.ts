import { buildCardVideoPrefab } from '@/economy/draws/reveal/buildCardVideoPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const { rewards, heroDatas, obj, args } = drawn();
  node.getComponent(buildCardVideoPrefab)!.setData(rewards, heroDatas, obj, args);
});
