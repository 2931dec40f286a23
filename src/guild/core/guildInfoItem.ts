import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { GuildMemberEntry } from './GuildRecord';
import { showOnline, showPlayer, showPosition } from './memberLook';

/** A member of some guild. */
@component('guildInfoItem')
export class guildInfoItem extends DizaView<GuildMemberEntry> {
  protected show({ userId, position, userActive = 0, userData }: GuildMemberEntry): void {
    if (!userData) return;
    const { _labActive, _labOnline, _labPosition } = this.$ui;
    showPlayer(this, userData, 'YYYY/MM/DD');
    _labActive.$i18nLabel.init('11_guild16', [userActive]);
    showOnline(_labOnline, userData.online || userId === Invoke.userData.getUserInfo().userId);
    showPosition(_labPosition, position, '4_guild94');
  }
}
