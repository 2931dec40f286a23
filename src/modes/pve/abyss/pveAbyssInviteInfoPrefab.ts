import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { joinTeam, showAbyssTeam } from './abyssTeams';
import { type AbyssTeam, pveAbyssHelper, SEATS } from './pveAbyssHelper';

/** The teams that have invited the player. */
@component('pveAbyssInviteInfoPrefab')
export class pveAbyssInviteInfoPrefab extends Popup {
  start(): void {
    Invoke.Event.on(Event.ABYSS_NEW_TEAM, () => this.node.destroy(), this);
    Invoke.Event.on(Event.ABYSS_NEW_TEAM_REFRESH, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const teams = pveAbyssHelper.getInvitations();
    this.$ui._list.$ScrollViewE.setScrollviewDatas(teams);
    this.$ui._none.active = teams.length === 0;
  }
}

@component('pveAbyssInviteInfoItemPrefab')
export class pveAbyssInviteInfoItemPrefab extends DizaView<AbyssTeam> {
  protected show(team: AbyssTeam): void {
    showAbyssTeam(this.$ui, team);
    const { _labDifficulty, _btnComplete, _btnJoin } = this.$ui;
    _labDifficulty.$i18nLabel.init('7_abyss19', [team.difficulty]);
    const isFull = Object.keys(team.userMap).length >= SEATS;
    _btnComplete.active = isFull;
    _btnJoin.active = !isFull;
  }

  /** Who is invited needs no leave. */
  _onBtnJoinTouchEnd(): void {
    if (this.data) joinTeam({ teamIncId: this.data.teamIncId, joinType: 0 });
  }
}
