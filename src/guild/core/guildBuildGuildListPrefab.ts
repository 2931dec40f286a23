import { component } from '@/engine';
import { GuildSearch } from './GuildSearch';
import './guildBuildGuildListItemPrefab';

/** All guilds, for members of one. */
@component('guildBuildGuildListPrefab')
export class guildBuildGuildListPrefab extends GuildSearch {
  /** Whenever the tab is shown; the first time the start has done it. */
  init(): void {
    if (this.isStarted) this.load();
  }
}
