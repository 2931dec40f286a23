import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import '@/player/headPrefab';
import { joinTeam, showAbyssTeam } from './abyssTeams';
import { type AbyssCandidate, type AbyssTeam, type AbyssTeamMember, SEATS } from './pveAbyssHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveAbyssInviteItemHeadPrefab: pveAbyssInviteItemHeadPrefab;
  }
}

/** A team in the hall; the list adds the player's own. */
@component('pveAbyssInviteItemPrefab')
export class pveAbyssInviteItemPrefab extends DizaView<AbyssTeam, AbyssTeam> {
  protected show(team: AbyssTeam): void {
    showAbyssTeam(this.$ui, team);
    const members = Object.values(team.userMap);
    for (const [i, seat] of nodes(this.$ui, '_seat', SEATS).entries()) {
      seat.active = i < members.length;
      seat.$pveAbyssInviteItemHeadPrefab.setData(members[i], i, members, team.leaderUserId);
    }
    const { _labRemark, _btnJoin, _btnComplete } = this.$ui;
    _labRemark.$i18nLabel.string = team.remark ? asWritten(team.remark) : '7_abyss48';
    const isOwn = team.teamIncId === this.other?.teamIncId;
    const isFull = members.length >= SEATS;
    _btnComplete.active = isFull && !isOwn;
    _btnJoin.active = !isFull && !isOwn;
  }

  _onBtnJoinTouchEnd(): void {
    if (this.other) TooltipText.i18nShow('7_abyss50');
    else if (this.data) joinTeam(this.data);
  }
}

/** Somebody in a team, or who could be; the list adds who leads it. */
@component('pveAbyssInviteItemHeadPrefab')
export class pveAbyssInviteItemHeadPrefab extends DizaView<AbyssTeamMember | AbyssCandidate, number> {
  protected show({ flag, userId, level, bRobot }: AbyssTeamMember | AbyssCandidate): void {
    const { _headPrefab, _captain, _btnRobot } = this.$ui;
    _headPrefab.$headPrefab.setData({ flag, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    _captain.active = userId === this.other;
    _btnRobot.active = Boolean(bRobot);
  }

  _onBtnRobotTouchEnd(): void {
    TooltipText.i18nShow('abyssBattle_tips13');
  }
}
