/*
 * Previews a cost slot with none of its two needed units chosen.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.$varkonUpStarCostPrefab.setData({ race: 2, star: 4, num: 0, needNum: 2, id: 0, selMaterType: 2 }),
);
