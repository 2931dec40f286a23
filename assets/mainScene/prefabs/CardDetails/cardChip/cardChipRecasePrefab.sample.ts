/*
 * Previews the recast dialog for chip `c_6002` and hero `h_1`, with one recast skill put on the
 * chip beforehand.
 */
import { Invoke } from '@/core/services';
import type { cardChipRecasePrefab } from '@/units/chips/recast/cardChipRecasePrefab';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => {
  const chip = Invoke.chipData.getDataByIdAlias('c_6002', true)!;
  // Changes `chip` in place, so it has to run before `setData` receives the same object.
  Object.assign(chip, { reloadSkill: [6104], reloadSkillLevArr: [3] });
  node
    .getComponent<cardChipRecasePrefab>('cardChipRecasePrefab')!
    .setData(chip, Invoke.heroData.getDataByIdAlias('h_1'));
});
