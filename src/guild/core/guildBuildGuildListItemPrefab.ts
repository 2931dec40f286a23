import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { GuildSummaryView } from './GuildSummaryView';

/** A guild to look at. */
@component('guildBuildGuildListItemPrefab')
export class guildBuildGuildListItemPrefab extends GuildSummaryView {
  protected readonly activeText = '11_guild18';

  _onBtnInfoTouchEnd(): void {
    openScreen('mainScene/prefabs/guildPrefab/guildInfoPrefab', 'Canvas', this.data);
  }
}
