/*
 * Shows one talent cell at tier 2 with 2 selected; the arrow function delays the hero lookup until
 * a node is passed in.
 */
import { Invoke } from '@/core/services';
import { giving, sample } from '../../../../tools/preview/sample';
import { become } from '../../../../tools/preview/units';
export default sample((node) => giving({ unit: Invoke.heroData.getDataByIdAlias('h_1'), tier: 2, selected: 2 })(node), {
  prepare: () => become('h_1', { star: 12, reformLev: 7 }),
});
