import type { BattleUnitData } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './battle3dStatusItem';
import { closeWithBattle } from './closeWithBattle';

/** Summoned units stand further back. */
const LAST_PLACE = 99;

/** All units on the field with their buffs, each side in a list. */
@component('battle3dStatus')
export class battle3dStatus extends Popup {
  start(): void {
    closeWithBattle(this);
    // The next team or wave brings others.
    Invoke.Event.on(EventKeyEnum.newBattleReset, this.fill, this);
    this.fill();
  }

  private fill(): void {
    this.$ui._scrollviewL.$ScrollViewE.initScrollview(unitsOf(1), 'battle3dStatusItem');
    this.$ui._scrollviewR.$ScrollViewE.initScrollview(unitsOf(2), 'battle3dStatusItem');
  }
}

function unitsOf(side: 1 | 2): BattleUnitData[] {
  const fight = BattleInfoMgr.getCurPlayBattleData();
  const units = fight?.getMechaListByTeamId(side).map(({ heroData }) => heroData) ?? [];
  const isGone = ({ id, c_summonerId }: BattleUnitData) => side === 2 && c_summonerId && fight!.isDieMecha(id);
  return units
    .filter((unit) => (unit.pos ?? 0) >= 1 && unit.pos! <= LAST_PLACE && !isGone(unit))
    .sort((a, b) => a.id - b.id);
}
