import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { GuildApplyEntry } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { showOnline, showPlayer } from './memberLook';

/** Somebody who wants to join; the answer comes back with the guild's next change. */
@component('guildApplyListItemPrefab')
export class guildApplyListItemPrefab extends DizaView<GuildApplyEntry> {
  protected show({ userData }: GuildApplyEntry): void {
    showPlayer(this, userData);
    showOnline(this.$ui._labOnline, userData?.online);
  }

  _onBtnAgreeTouchEnd(): void {
    guildHelper.agreeGuild({ toUserId: this.data!.userId });
  }

  _onBtnRefuseTouchEnd(): void {
    guildHelper.refuseGuild({ toUserId: this.data!.userId });
  }
}
