/*
 * Lets the player choose which of their teams attacks a point. `rowOf` settles once per team
 * whether it may attack, and both `canAct` checks just read that flag. Pressing a row's button
 * hands point and team to `pvpColstarBattleHelper.attack`, which tests them again, since the map
 * can change while the list is open.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { pvpColstarBattleHelper } from './pvpColstarBattleHelper';
import { pvpColstarCfgMgr } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { TeamPicker, TeamPickerRow } from './TeamPicker';

interface AttackTeam {
  teamIndex: number;
  bAtk: boolean;
}

/** Picks the team that attacks a point. */
@component('pvpColstarAtk')
export class pvpColstarAtk extends TeamPicker<AttackTeam> {
  protected readonly done = Event.pvpColstar_challenge;

  protected rowOf(teamIndex: number, pointId: number): AttackTeam {
    return { teamIndex, bAtk: pvpColstarData.isSelfTeamEnableAtkPoint(teamIndex, pointId) };
  }

  protected canAct = ({ bAtk }: AttackTeam): boolean => bAtk;
}

@component('pvpColstarAtkItem')
export class pvpColstarAtkItem extends TeamPickerRow<AttackTeam> {
  protected canAct = ({ bAtk }: AttackTeam): boolean => bAtk;
  /**
   * Passed uncalled, which works because `getAtkTokenId` reads its setting without `this`.
   */
  protected getToken = pvpColstarCfgMgr.getAtkTokenId;

  _onBtnTouchEnd(): void {
    pvpColstarBattleHelper.attack(this.other!.pointId, this.data!.teamIndex);
  }
}
