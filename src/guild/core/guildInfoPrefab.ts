import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import './guildBanner';
import './guildInfoItem';
import type { GuildSummary } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { guildSetting } from './guildSettings';

/** Tells of a guild and its members. */
@component('guildInfoPrefab')
export class guildInfoPrefab extends PopupView<GuildSummary> {
  protected show(guild: GuildSummary): void {
    const { _labName, _labLevel, _labRecruit, _labMembers, _labActive, _guildBanner, _members } = this.$ui;
    const { name, level, recruitNotice, userNum, userMap = {}, member_max = 0, active = 0, guildId } = guild;
    _labName.$Label.string = name;
    _labLevel.$Label.string = `LV.${level}`;
    if (recruitNotice) _labRecruit.$i18nLabel.string = asWritten(recruitNotice);
    else _labRecruit.$i18nLabel.init(guildSetting('guild_default_out')[0]);
    _labMembers.$i18nLabel.init('11_guild17', [`${userNum || Object.keys(userMap).length} / ${member_max}`]);
    _labActive.$i18nLabel.init('11_guild18', [active]);
    _guildBanner.$guildBanner.setData(guild);
    guildHelper.getGuildUserList({ guildId }, true, ({ result }) => {
      if (!this.isValid || !result) return;
      const members = Object.values(result.userMap ?? {}).sort((a, b) => a.position - b.position);
      _members.$ScrollViewE.setScrollviewDatas(members);
    });
  }
}
