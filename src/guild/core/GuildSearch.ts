import { debounce, isComponentValid } from '@/core/GameDecorator';
import { EditEvent } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { GuildSummary } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { guildLevelOf } from './guildLevels';

/** Guilds that are easy to join come first, then the busy and strong ones. */
const inOrder = (a: GuildSummary, b: GuildSummary): number =>
  (a.limitLevel ?? 0) - (b.limitLevel ?? 0) ||
  (b.active ?? 0) - (a.active ?? 0) ||
  b.level - a.level ||
  (b.userNum ?? 0) - (a.userNum ?? 0) ||
  (b.createTime ?? 0) - (a.createTime ?? 0) ||
  a.gameId - b.gameId;

/** The guilds as the server sends them, with what their experience says of them. */
export const listed = (guilds: readonly GuildSummary[]): GuildSummary[] =>
  guilds
    .map((guild) => {
      const { id, level_up_need, ...level } = guildLevelOf(guild.exp) ?? { id: guild.level };
      return { ...guild, ...level, level: id };
    })
    .sort(inOrder);

/** The base of the screens that list guilds and find them by their names. */
export abstract class GuildSearch extends Diza {
  private guilds: GuildSummary[] = [];

  start(): void {
    this.$ui._editSearch.on(EditEvent.Ended, this.search, this);
    this.$ui._labEmpty.active = false;
    this.load();
  }

  protected load(): void {
    askUntilKnown(this, (answered) =>
      guildHelper.guildList({}, ({ result }) => {
        if (!answered() || !result) return;
        this.guilds = listed(result.guild ?? []);
        this.showGuilds(this.guilds);
      }),
    );
  }

  /** Leaving the field by a tap on the button is one search. */
  @debounce(200)
  @isComponentValid()
  search(): void {
    const searchName = this.$ui._editSearch.$EditBox.string.replace(/\s/g, '');
    if (searchName) this.find(searchName);
    else if (this.guilds.length > 0) this.showGuilds(this.guilds);
    else this.load();
  }

  private find(searchName: string): void {
    guildHelper.searchGuildByName({ searchName }, ({ result }) => {
      if (!this.isValid) return;
      if (result?.guild?.length) this.showGuilds(listed(result.guild));
      else TooltipText.i18nShow('7_guild219');
    });
  }

  private showGuilds(guilds: readonly GuildSummary[]): void {
    const { _guilds, _labEmpty } = this.$ui;
    _guilds.$ScrollViewE.setScrollviewDatas(guilds);
    _guilds.$ScrollViewE.refreshScrollview();
    _labEmpty.active = guilds.length === 0;
  }

  _onBtnSearchTouchEnd(): void {
    this.search();
  }
}
