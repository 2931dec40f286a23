import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { countdown } from '@/ui/widgets/countdown';
import '@/player/headPrefab';
import { headOf } from './heads';
import { huntBattleHelper } from './huntBattleHelper';
import { huntNumber } from './huntData';
import { huntNet } from './huntNet';
import type { HuntTeam, HuntUser } from './huntRecords';
import { huntRules } from './huntRules';
import './huntTeamData';
import { showWaitingTime } from './waitingTime';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntBossHeadPrefab: huntBossHeadPrefab;
  }
}

export interface HuntBossGroup {
  teamIncId: number;
  mapId: number;
  data: HuntTeam;
}

const SECOND = 1000;

/** A team of two: who is there, how long it still waits, and what the player can do. */
@component('huntBossGroupItemPrefab')
export class huntBossGroupItemPrefab extends DizaView<HuntBossGroup> {
  protected show({ teamIncId, data: { teamUserId, userMap, fullTime, createTime } }: HuntBossGroup): void {
    const { _head1, _head2, _btnDissolve, _btnExit, _btnJoin, _countTime } = this.$ui;
    const members = Object.values(userMap).map((user) => ({ ...user, isCaptain: user.userId === teamUserId }));
    _head1.$huntBossHeadPrefab.setData(members[0] ?? {});
    _head2.$huntBossHeadPrefab.setData(members[1] ?? {});

    const selfTeamIncId = Invoke.huntTeamData.getSelfTeamIncId();
    const isOwn = teamIncId === selfTeamIncId;
    const isCaptain = teamUserId === Invoke.userData.getUserInfo().userId;
    _btnDissolve.active = isOwn && isCaptain;
    _btnExit.active = isOwn && !isCaptain;
    _btnJoin.active = !selfTeamIncId && !fullTime;

    _countTime.active = isOwn && (fullTime > 0 || isCaptain);
    if (!_countTime.active) return;
    if (fullTime > 0) {
      const words = (left: number) => ({ str: '9_hunt_77', params: [left > 0 ? `[${Math.ceil(left / SECOND)}]` : ''] });
      countdown(_countTime, fullTime + SECOND * huntNumber('team_boss_intime'), { words });
    } else showWaitingTime(_countTime, createTime);
  }

  _onBtnJoinTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip() || !huntBattleHelper.hasLineUpOrAsk()) return;
    const { teamIncId, mapId, data } = this.data!;
    huntNet.joinTeam(teamIncId, mapId, data.finalEventId, () => {});
  }

  _onBtnDissolveTouchEnd(): void {
    if (!huntRules.isInLimitTimeWithTip()) huntNet.dissolveTeam(() => {});
  }

  _onBtnExitTouchEnd(): void {
    if (!huntRules.isInLimitTimeWithTip()) huntNet.exitTeam(this.data!.teamIncId, () => {});
  }
}

/** A member of a team, or a free place. */
@component('huntBossHeadPrefab')
export class huntBossHeadPrefab extends DizaView<Partial<HuntUser> & { isCaptain?: boolean }> {
  protected show(user: Partial<HuntUser> & { isCaptain?: boolean }): void {
    const { _headPrefab, _imgCaptain, _txtSelf, _imgEmptgy, _labName } = this.$ui;
    const isTaken = user.userId !== undefined;
    _headPrefab.active = isTaken;
    _imgEmptgy.active = !isTaken;
    _imgCaptain.active = Boolean(user.isCaptain);
    _txtSelf.active = isTaken && user.userId === Invoke.userData.getUserInfo().userId;
    _labName.$Label.string = isTaken ? playerName(user.nickname) : '';
    if (isTaken) _headPrefab.$headPrefab.setData(headOf(user as HuntUser));
  }
}
