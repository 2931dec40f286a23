import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { type AbyssCandidate, type AbyssTeam, pveAbyssHelper } from './pveAbyssHelper';
import './pveAbyssInviteItemPrefab';

/** Lets a leader fill the team: with those who have asked to join, or with others who are free. */
@component('pveAbyssMemberInvitePrefab')
export class pveAbyssMemberInvitePrefab extends Popup {
  private isApplications = false;
  private team?: AbyssTeam;

  setData(isApplications: boolean, team: AbyssTeam): void {
    [this.isApplications, this.team] = [isApplications, team];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const event of [Event.ABYSS_JOIN, Event.ABYSS_REFRESH_APPLY]) Invoke.Event.on(event, this.updateUI, this);
    Invoke.Event.on(Event.ABYSS_CLOSE_INVITE, () => this.node.destroy(), this);
    this.$ui._none.active = false;
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    this.$ui._lblTitle.$i18nLabel.init(this.isApplications ? '7_abyss28' : 'abyss_recruit');
    if (this.isApplications) {
      const { applyUserMap } = pveAbyssHelper.getAbyssBattleData();
      this.showUsers(applyUserMap?.[this.team?.leaderUserId ?? 0]);
      return;
    }
    askUntilKnown(this, (answered) =>
      pveAbyssHelper.getRecruitUserList({}, ({ recruitUserMap }) => {
        if (answered()) this.showUsers(recruitUserMap);
      }),
    );
  }

  private showUsers(users: Readonly<Record<number, AbyssCandidate>> = {}): void {
    const list = Object.values(users);
    this.$ui._list.$ScrollViewE.setScrollviewDatas(list, this.isApplications);
    this.$ui._none.active = list.length === 0;
  }
}

@component('pveAbyssMemberItemPrefab')
export class pveAbyssMemberItemPrefab extends DizaView<AbyssCandidate, boolean> {
  protected show(user: AbyssCandidate): void {
    const { _labName, _labPower, _head, _btnInvite, _btnAccept, _btnRefuse } = this.$ui;
    _labName.$Label.string = playerName(user.nickname);
    _labPower.$Label.string = `${user.combat}`;
    _head.$pveAbyssInviteItemHeadPrefab.setData(user);
    _btnInvite.active = !this.other;
    _btnAccept.active = _btnRefuse.active = Boolean(this.other);
  }

  _onBtnInviteTouchEnd(): void {
    if (!this.data) return;
    pveAbyssHelper.recruitUser({ recruitUserId: this.data.userId }, () => {
      TooltipText.i18nShow('7_abyss66');
      ReminderProxy.changeValue(Red.pveAbyssJoin);
      Invoke.Event.emit(Event.ABYSS_JOIN);
    });
  }

  _onBtnAcceptTouchEnd(): void {
    this.answer(1);
  }

  _onBtnRefuseTouchEnd(): void {
    this.answer(0);
  }

  private answer(bAgree: 0 | 1): void {
    if (!this.data) return;
    pveAbyssHelper.agreeUserApply({ applyUserId: this.data.userId, bAgree }, () => {
      if (bAgree) TooltipText.i18nShow('7_abyss72');
      Invoke.Event.emit(Event.ABYSS_JOIN);
      ReminderProxy.changeValue(Red.pveAbyssJoin);
    });
  }
}
