import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { Position } from './GuildRecord';
import './guildManageItemPrefab';

/** The guild's members, from the master down, and who wants to join them. */
@component('guildBuildManagePrefab')
export class guildBuildManagePrefab extends Diza {
  start(): void {
    const { _btnApplications } = this.$ui;
    _btnApplications.$Reminder.refreshReminder(Red.Guild);
    for (const event of [Event.GUILD_UPDATE_FLAG, Event.GUILD_REFRESH_MEMBER]) Invoke.Event.on(event, this.init, this);
    this.init();
  }

  /** Shows the members as they are now. */
  init(): void {
    const guild = Invoke.guildData.getData();
    if (!this.isStarted || !guild) return;
    const members = Object.values(guild.userMap).sort(
      (a, b) =>
        a.position - b.position ||
        Number(b.userData?.online ?? false) - Number(a.userData?.online ?? false) ||
        (b.userActive ?? 0) - (a.userActive ?? 0),
    );
    const { _members, _labCount, _btnApplications } = this.$ui;
    _members.$ScrollViewE.setScrollviewDatas(members);
    _labCount.$i18nLabel.init('11_guild17', [`${members.length} / ${guild.member_max}`]);
    _btnApplications.active = Invoke.guildData.getOwnPosition() <= Position.submaster;
  }

  _onBtnApplicationsTouchEnd(): void {
    openScreen('mainScene/prefabs/guildPrefab/guildApplyListPrefab', 'Canvas');
  }
}
