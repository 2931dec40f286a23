/*
 * Previews a battle slot with a stand-alone keeper instead of a running battle.
 */
import { sample } from '../../../tools/preview/sample';

const unit = { star: 5, level: 60, combat: 0, attr: {}, wearEquipMap: {}, wearChipMap: {}, syncLevel: 0 };

export default sample(({ $BattlePrefab: slot }) => {
  // Answers with the same unit whatever id is asked.
  slot.keeper = {
    getHeroInfoByIdAlias: () => ({ ...unit, id: 23401, hpRate: 0.4, c_isTry: true }),
    getEnemyHpRateById: () => 1,
  };
  slot.setData(1, 'h_1');
});
