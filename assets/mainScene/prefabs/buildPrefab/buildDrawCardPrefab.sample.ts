/*
 * Shows the hero reveal with the special units of a sample draw and the draw itself; drawn() is
 * called once for each argument.
 */
import { buildDrawCardPrefab } from '@/economy/draws/reveal/buildDrawCardPrefab';
import { specialUnits } from '@/economy/draws/reveal/drawing';
import { drawn } from '../../../../tools/preview/drawn';
import { sample } from '../../../../tools/preview/sample';

export default sample(
  (node) => node.getComponent(buildDrawCardPrefab)!.setData(specialUnits(drawn().rewards), drawn()),
  { settle: 1.5 },
);
