import { buildDrawCardAniPrefab } from '@/economy/draws/reveal/buildDrawCardAniPrefab';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  node.getComponent(buildDrawCardAniPrefab)!.setData(drawn());
});
