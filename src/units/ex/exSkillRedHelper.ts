import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { restrictionOf } from '../growth/materials';
import { materialsFor } from '../star/materials';
import { type ExCost, nextLevelNeed, takesUnits } from './exNeeds';

const isThere = (cost: ExCost): boolean =>
  takesUnits(cost)
    ? materialsFor(cost, []).filter(({ unit }) => !unit || !restrictionOf(unit)).length >= cost.num
    : Invoke.Bag.getPropertyCount(cost.id) >= cost.num;

function canRaise(exId: number): boolean {
  const row = Invoke.varkonExData.getVarkonExSkillList().find(({ ex_id }) => ex_id === exId);
  const need = row && nextLevelNeed(row);
  const costs = Invoke.varkonExData.costsOf(exId);
  return Boolean(need) && need!.units.length >= need!.num && costs.length > 0 && costs.every(isThere);
}

ReminderProxy.registerCommand(Red.ExSkillCanUpgradeTeam, canRaise);
ReminderProxy.registerCommand(Red.ExSkillCanUpgradeItems, canRaise);
ReminderProxy.registerCommand(Red.ExSkillCanUpgrade, () =>
  Invoke.varkonExData.getVarkonExSkillList().some(({ ex_id }) => canRaise(ex_id)),
);
