/*
 * Lets the player choose one of the own teams and move it to a point. TeamPicker builds its rows
 * through rowOf, and a row's button sends the request through pvpColstarNet.userMove, which emits
 * the event named in done once it succeeds.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { pvpColstarCfgMgr } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { pvpColstarNet } from './pvpColstarNet';
import { TeamPicker, TeamPickerRow } from './TeamPicker';

interface MovingTeam {
  teamIndex: number;
  bMove: boolean;
}

/** Picks the team that moves to a point. */
@component('pvpColstarMove')
export class pvpColstarMove extends TeamPicker<MovingTeam> {
  protected readonly done = Event.pvpColstarMoveSucc;

  protected rowOf(teamIndex: number, pointId: number): MovingTeam {
    // Worked out once for the row; picker and row both read this flag, so they agree.
    return { teamIndex, bMove: pvpColstarData.isEnableTeamMovePoint(teamIndex, pointId) };
  }

  protected canAct = ({ bMove }: MovingTeam): boolean => bMove;
}

@component('pvpColstarMoveItem')
export class pvpColstarMoveItem extends TeamPickerRow<MovingTeam> {
  protected canAct = ({ bMove }: MovingTeam): boolean => bMove;
  /**
   * Taken off its class, so it mustn't rely on being called as a method of pvpColstarCfgMgr.
   */
  protected getToken = pvpColstarCfgMgr.getMoveTokenId;

  _onBtnTouchEnd(): void {
    const { pointId: strongPointId } = this.other!;
    pvpColstarNet.userMove({ strongPointId, index: this.data!.teamIndex });
  }
}
