import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { cardHelper } from '@/units/data/cardHelper';
import { restrictionOf } from '@/units/growth/materials';
import type { PickingScreen } from '@/units/growth/starUpPicks';
import { materialsFor, type UnitNeed } from './materials';

interface CostSlot {
  condition: UnitNeed;
  screen: PickingScreen;
  index: number;
  idAlias: string;
}

/** A cost that is not met yet, though there is what it takes. */
ReminderProxy.registerCommand(
  ReminderProfessionType.upStarCostHeroIndex,
  ({ condition, screen, index, idAlias }: CostSlot): boolean => {
    const missing = condition.num - cardHelper.getUpStarCostHeroByIndex(screen, index).length;
    if (missing <= 0) return false;
    const taken = Object.values(cardHelper.getUpStarCostHeroMap(screen)).flat();
    const free = materialsFor(condition, [idAlias, ...taken]).filter(({ unit }) => !unit || !restrictionOf(unit));
    return free.length >= missing;
  },
);
