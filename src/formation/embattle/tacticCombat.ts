/*
 * Gives the units of a queue the gear assigned to their places and works out their combat anew.
 * The results go into the unit records and the manager's infos alike.
 */
import { Invoke } from '@/core/services';
import '@/units/data/heroData';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import { type HeroGear, lineUpModes } from '../lineUpModes';
import { fightUnitsAlone } from '../supportSlots';

const NO_GEAR: HeroGear = { wearEquipMap: {}, wearChipMap: {}, driverIdAlias: '', pibroIdAlias: '' };

/** In the tactic exercise units wear what their queue was given, not their own: their combat follows from that. */
export function tacticCombat(queueId: number): void {
  const isAlone = fightUnitsAlone(Cur.getCurEmbattleParam());
  Cur.getCurBattleData_heroIdAliasList(queueId).forEach((idAlias, place) => {
    const info = Cur.getEmbattleHeroInfoByIdAlias(idAlias);
    const unit = info && Invoke.heroData.getDataByIdAlias(info.idAlias);
    if (!unit) return;
    // Later sources win, so gear that the place was not given ends up empty instead of staying the
    // unit's own.
    Object.assign(unit, NO_GEAR, lineUpModes.tacticGear(queueId, place));
    if (isAlone) unit.driverIdAlias = unit.pibroIdAlias = '';
    unit.attr = Invoke.heroData.getHeroAllAttrAdded(unit);
    info.combat = Invoke.heroData.getHeroAttrCombat(unit);
    info.driverIdAlias = unit.driverIdAlias;
  });
}
