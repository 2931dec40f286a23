import { component } from '@/engine';
import { getHalosAdd, getHalosByRaceArr, HaloType } from '@/formation/halos';
import '@/formation/embattle/embattleHalo';
import { PopupView } from '@/ui/screens/Popup';
import './battleHaloPart';
import { closeWithFight } from './closeWithBattle';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleHalo: battleHalo;
  }
}

interface SideRaces {
  /** One for each unit. */
  raceIds: readonly number[];
}

/** Shows what the races of a side bring it, and what others would. */
@component('battleHalo')
export class battleHalo extends PopupView<SideRaces> {
  onLoad(): void {
    closeWithFight(this);
  }

  protected show({ raceIds: raceList }: SideRaces): void {
    const { _embattleHalo, _txtAdd, _battleHaloPart1, _battleHaloPart2, _battleHaloPart3 } = this.$ui;
    _embattleHalo.$embattleHalo.setRaceList(raceList);
    const { hpMaxPer, atkPer } = getHalosAdd(getHalosByRaceArr(raceList));
    _txtAdd.$i18nLabel.init('1_embattle_6', [hpMaxPer / 100, atkPer / 100]);
    _battleHaloPart1.$battleHaloPart.setData({ pos: 0, halo_type: HaloType.same, raceList });
    _battleHaloPart2.$battleHaloPart.setData({ pos: 1, halo_type: HaloType.same, raceList });
    _battleHaloPart3.$battleHaloPart.setData({ pos: 0, halo_type: HaloType.different, raceList });
  }
}
