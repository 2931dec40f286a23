import { TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { InheritSide, type InheritUserSummary, meritoriousCaptainHelper } from '../meritoriousCaptainHelper';

const [ONLINE, OFFLINE] = ['#73BB34', '#959595'].map(hex);

/** Somebody who can be invited to a bond. */
@component('meritoriousPeopleListItemPrefab')
export class meritoriousPeopleListItemPrefab extends DizaView<InheritUserSummary, { side: InheritSide }> {
  protected show(user: InheritUserSummary): void {
    const { _headPrefab, _txt_name_lb, _txt_state_lb, _txt_gameId, _btnInviteLb } = this.$ui;
    _headPrefab.$headPrefab.setData({ ...user, showLevel: true, isClickShowInfo: true });
    _txt_name_lb.$Label.string = playerName(user.nickname);
    _txt_gameId.$i18nLabel.init('4_wish110', [`<LAN>${serverListHelper.getServerNameById(user.gameId || 1)}</LAN>`]);
    const color = user.online ? ONLINE : OFFLINE;
    _txt_state_lb.$Label.color = _txt_gameId.$Label.color = color;
    if (user.online) _txt_state_lb.$i18nLabel.string = '1_friend_100007';
    else {
      const [key, count] = TimeTool.passTime((user.logoutTime ?? 0) / 1000);
      _txt_state_lb.$i18nLabel.init(key, [user.logoutTime ? count : 0]);
    }
    _btnInviteLb.$i18nLabel.string = this.other?.side === InheritSide.inherit ? '7_meritorious23' : '7_meritorious25';
  }

  _onBtnInviteTouchEnd(): void {
    const side = this.other?.side;
    if (side) meritoriousCaptainHelper.invite(this.data!, side);
  }
}
