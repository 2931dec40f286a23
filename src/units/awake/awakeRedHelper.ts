import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { cardHelper } from '@/units/data/cardHelper';
import { getMainTeam1HeroIdAliasList } from '@/units/data/mainTeam';
import type { PickingScreen } from '@/units/growth/starUpPicks';
import { type AwakeNeed, type AwakeTask, CORES } from './HeroAwakeManager';
import { asksForUnits, isMet } from './needs';

/** Units that are lent are not the player's to awaken. */
const awakening = (idAlias: string) => {
  const unit = Invoke.heroData.getMap(true)[idAlias];
  return unit && Invoke.HeroAwakeManager.isAwakening(unit) ? unit : null;
};

/** Whether a core of the unit's exclusive equipment can be activated. */
export function canActivate(idAlias: string, type: number): boolean {
  const unit = awakening(idAlias);
  return unit !== null && !unit.exclusiveMap?.[type] && cardHelper.getHeroAwakeCostType(unit, type);
}

/** Whether the way to a goal leads to something that can be done now. */
function canApproach(idAlias: string, condition: AwakeTask['condition']): boolean {
  if (condition === 'exclusive_id') return CORES.some((type) => canActivate(idAlias, type));
  return condition === 'star_hero' && awakening(idAlias) !== null && cardHelper.isEnableHeroStarUp(idAlias);
}

function canAwaken(idAlias: string): boolean {
  if (!awakening(idAlias)) return false;
  const { have, count } = Invoke.HeroAwakeManager.getDataByHeroIdAliasTask(idAlias);
  return have >= count || canApproach(idAlias, 'exclusive_id');
}

ReminderProxy.registerCommand(Red.VARKONCANAWAKESINGLE, canAwaken);
ReminderProxy.registerCommand(Red.VARKONCANAWAKEALL, () =>
  getMainTeam1HeroIdAliasList().some((key) => key && canAwaken(key)),
);
ReminderProxy.registerCommand(
  Red.VARKONCANAWAKESINGLETOGGLEGOTO,
  ({ idAlias, condition }: { idAlias: string; condition: AwakeTask['condition'] }) => canApproach(idAlias, condition),
);
/** There are enough units that the player has not picked yet. */
ReminderProxy.registerCommand(
  Red.VARKONSELECTEXIT,
  ({ condition: need, core, place }: { condition: AwakeNeed; core: PickingScreen; place: number }) =>
    asksForUnits(need) &&
    !isMet(core, need, place) &&
    Invoke.HeroAwakeManager.GetHeroAwakeNeedHeros(need).length >= need.num,
);
