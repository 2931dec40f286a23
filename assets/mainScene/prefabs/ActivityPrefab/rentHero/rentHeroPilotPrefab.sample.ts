/*
 * Previews the pilot dialog in its "detail" mode with a fixed pilot and hero.
 */
import { rentHeroPilotPrefab } from '@/activities/general/rentHero/rentHeroPilotPrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(rentHeroPilotPrefab)!.setData({ pilotId: 9703, heroId: 23401, flag: true }, 'detail'),
);
