import { serverListHelper } from '@/net/login/serverListHelper';
import { DizaView } from '@/ui/screens/DizaView';
import './guildBanner';
import type { GuildSummary } from './GuildRecord';

/** The base of the rows that show one of several guilds. */
export abstract class GuildSummaryView extends DizaView<GuildSummary> {
  /** The text of the guild's activity. */
  protected abstract readonly activeText: string;

  protected show(guild: GuildSummary): void {
    const { _labName, _labLevel, _labMembers, _labActive, _labServer, _guildBanner } = this.$ui;
    _labName.$Label.string = guild.name;
    _labLevel.$Label.string = `LV.${guild.level}`;
    _labMembers.$i18nLabel.init('11_guild17', [`${guild.userNum ?? 0} / ${guild.member_max ?? 0}`]);
    _labActive.$i18nLabel.init(this.activeText, [guild.active ?? 0]);
    _labServer.$i18nLabel.init('4_wish110', [`<LAN>${serverListHelper.getServerNameById(guild.gameId)}</LAN>`]);
    _guildBanner.$guildBanner.setData(guild);
  }
}
