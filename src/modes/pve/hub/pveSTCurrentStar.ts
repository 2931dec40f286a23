import { countBy } from 'es-toolkit';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { starsOfLevel } from './levelStars';
import { pveConStarHelper, type StarProgressMap } from './pveConStarHelper';
import './starConditions';

/** Lies over a battle for stars and shows which of their conditions are met so far. */
@component('pveSTCurrentStar')
export class pveSTCurrentStar extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.update_pveSTCurrentStar, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const { battleScene, pveInfo } = parseMapId(BattleInfoMgr.getCurBattleSceneMapId()) ?? {};
    const ids = battleScene === undefined ? [] : starsOfLevel(battleScene, pveInfo?.pveSubType, pveInfo?.pveFloor);
    const progress = progressNow();
    const met = ids.filter((id) => pveConStarHelper.isReachCondition(id, progress));
    this.$ui._conditions.$starConditions.setData({ ids, met });
  }
}

/** The rounds so far, the share of the player's units that still stand, and who they are. */
function progressNow(): StarProgressMap {
  const fight = BattleInfoMgr.getCurPlayBattleData();
  const units = (fight?.battleData.heroDataArr1 ?? []).filter((unit) => unit?.type === 0);
  const standing = units.filter((unit) => !fight!.isDieMecha(unit!.id));
  return {
    1: fight?.getCurRound() ?? 1,
    3: units.length > 0 ? standing.length / units.length : 1,
    5: countBy(units, (unit) => Invoke.Card.GetRaceById(unit!.heroId)),
    6: countBy(units, (unit) => Invoke.Card.GetJobById(unit!.heroId)),
  };
}
