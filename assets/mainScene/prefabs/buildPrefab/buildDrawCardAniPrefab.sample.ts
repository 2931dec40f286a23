import { buildDrawCardAniPrefab } from '@/economy/draws/reveal/buildDrawCardAniPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  const { rewards, heroDatas, obj, args } = drawn();
  node.getComponent(buildDrawCardAniPrefab)!.setData(rewards, heroDatas, obj, args);
});
